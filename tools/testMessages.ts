import { parsePerson } from '../src/core/session/person';
import type { ChatMessage } from '../src/features/chat/domain/chatMessage';

/** Creates a message for tests, with default values for everything that isn't in `changes`. */
export const createMessage = (id: string, changes: Partial<ChatMessage> = {}): ChatMessage => ({
  id,
  content: id,
  createdAt: '2024-06-14T09:30:00.000Z',
  author: parsePerson({ id: 'ben' }),
  role: 'MEMBER',
  status: 'viewed',
  reactions: [],
  attachments: [],
  embeds: [],
  component: undefined,
  replyContent: undefined,
  ...changes,
});

/**
 * Creates messages from their ids: "c b a" is a chat of three messages, newest first. A "*" marks a message that this
 * app has sent and not yet received as a live event.
 */
export const createMessages = (ids: string): ChatMessage[] =>
  ids
    .split(' ')
    .filter(Boolean)
    .map((id) => createMessage(id.replace('*', ''), { status: id.endsWith('*') ? 'created' : 'viewed' }));

/** The reverse of `createMessages`. */
export const formatIds = (messages: readonly ChatMessage[] | undefined) =>
  messages?.map(({ id, status }) => (status === 'created' ? `${id}*` : id)).join(' ');
