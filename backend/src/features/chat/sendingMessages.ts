/*
 * Handles the mutation that sends a chat message. It finds the chat, checks that the viewer may
 * send, validates the input, delivers the message, and then notifies the participants and starts
 * loading link previews. A refusal is thrown as an error, so a failing step keeps the later ones
 * from running. The author is the viewer from the context, not somebody the input names.
 */
import type { Chat } from '../../data/chats.ts';
import type { Message, MessageComponent } from '../../data/messages.ts';
import { partyType } from '../../data/notifications.ts';
import { getReadablePost } from '../../data/posts.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { notify } from '../notifications/notifications.ts';
import { checkMaySend } from './checkMaySend.ts';
import { deliverMessage } from './deliverMessage.ts';
import { loadPreviewsLater, createPreviews } from './linkPreviews.ts';

interface MessageInput {
  content: string;
  type: 'TEXT' | 'COMPONENT';
  repliedToMessageId?: string | null;
  attachmentIds?: string[] | null;
  component?: { type: MessageComponent['type']; entity?: { entityId: string } | null } | null;
}

/** Posts are the only components that users can send. The back end creates the others. */
function parseComponent({ data, viewerId }: Context, input: MessageInput): MessageComponent | undefined {
  // A component sent along with type TEXT is ignored.
  if (input.type === 'TEXT') return undefined;
  if (input.component?.type !== 'POST') throw new Refusal('InvalidArgument', 'only a post can be sent');
  const post = getReadablePost(data, data.posts.get(input.component.entity?.entityId ?? ''), viewerId);
  return { type: 'POST', postId: post.id };
}

function parseMessage(context: Context, chat: Chat, input: MessageInput) {
  const { data, viewerId } = context;
  // Null and undefined become an empty string, which means that the message isn't a reply.
  const repliedToId = input.repliedToMessageId ?? '';
  // An unknown message gives undefined, which differs from chat.id, so it is refused just like a
  // message of another chat.
  if (repliedToId && data.messages.get(repliedToId)?.chatId !== chat.id)
    throw new Refusal('NotFound', 'the answered message is not in this chat');
  const attachmentIds = input.attachmentIds ?? [];
  // One file of somebody else is enough to refuse the whole message. An empty list passes.
  if (attachmentIds.some((id) => data.attachments.get(id)?.ownerId !== viewerId))
    throw new Refusal('NotFound', 'a file was not uploaded by its sender');
  const component = parseComponent(context, input);
  // Spaces alone count as empty, but a file or a post can go without text.
  if (!input.content.trim() && attachmentIds.length === 0 && !component)
    throw new Refusal('InvalidArgument', 'the message is empty');
  return { repliedToId, attachmentIds, component };
}

/** Returns the text for the notification's banner: the message, or a description if it has no text. */
function bannerTextOf({ content, component }: Message, username: string): string {
  // With content hello from ben, the banner is ben: hello. Blank content falls through to the
  // description.
  if (content.trim()) return `${username}: ${content}`;
  return component ? `${username} shared a post` : `${username} sent a file`;
}

function notifyParticipants({ services, viewer }: Context, chat: Chat, message: Message) {
  const settings = { SINGLE: 'directMessages', GROUP: 'groupChats', CIRCLE: 'circleChats' } as const;
  // Muted participants are skipped before notify is called. For the others, the chat's type picks
  // the setting, such as groupChats for GROUP.
  for (const [receiverId, { isMuted }] of chat.participants)
    if (!isMuted)
      notify(services, {
        action: 'message',
        fromId: viewer.id,
        receiverId,
        message: bannerTextOf(message, viewer.username),
        setting: settings[chat.type],
        source: { id: message.id, type: partyType.message, name: '', avatar: '' },
        subSource: { id: chat.id, type: partyType.chat, name: '', avatar: '' },
      });
}

export const sendingMessages: Resolvers = {
  mutations: {
    sendChatMessage({ chatId, message: input }: { chatId: string; message: MessageInput }, context) {
      const { data, services, viewer } = context;
      const chat = requireFound(data.chats.get(chatId), 'chat');
      const { content, attachmentIds } = input;
      checkMaySend(data, chat, { authorId: viewer.id, content, attachmentIds: attachmentIds ?? [] });
      // Arguments are evaluated before the call, so if parseMessage refuses the input,
      // deliverMessage doesn't run and nobody is notified.
      const message = deliverMessage(services, chat, {
        authorId: viewer.id,
        content,
        previews: createPreviews(content, services),
        ...parseMessage(context, chat, input),
      });
      notifyParticipants(context, chat, message);
      // Not awaited: the sender gets the message back without waiting for the previews.
      loadPreviewsLater(services, chat, message);
      return message;
    },
  },
};
