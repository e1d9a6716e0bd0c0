import { mapItems, type Id } from '../../../core/paging';
import { OptimisticStore, type Moment } from '../../../core/state/OptimisticStore';
import { putAnswer } from '../../../core/state/putAnswer';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore, putCircle } from '../../circles/domain/CircleStore';
import { getChat } from '../data/chatsRepository';
import type { Chat, ListedChat } from './chat';
import type { ChatAnswer, ToldChat } from './parseChat';
import { putMessage } from './putMessages';

/** Every chat that has come in, for the lists and its own page. Its circle is stored beside it. */
export class ChatStore extends OptimisticStore<Chat> {
  readonly load = (id: Id) => putAnswer(() => getChat(id), putChat);

  constructor() {
    super();
    locate(CircleStore).keepFor(() => this.all().map(({ circleId }) => circleId));
  }

  /** What the answer leaves out stays as it was. */
  putTold(chat: ToldChat, askedAt: Moment) {
    this.put(chat.id, { ...notTold, ...this.told(chat.id), ...chat }, askedAt);
  }
}

const notTold = { participants: [], myRole: 'NONE', isMuted: false } as const;

export const useChat = (id: Id) => useStoredItem(locate(ChatStore), id);

/** Puts the chat, its circle and what came with the messages into the stores; answers what a list needs besides. */
export function putChat(answer: ChatAnswer, askedAt: Moment): ListedChat {
  const { chat, circle, messages, unreadMessagesCount } = answer;
  if (circle) putCircle(circle, askedAt);
  locate(ChatStore).putTold(chat, askedAt);
  return {
    id: chat.id,
    unreadMessagesCount,
    messages: mapItems(messages, (message) => putMessage(message, askedAt)),
  };
}
