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

/** All loaded chats, for the chat lists and the chat page. Their circles are in the `CircleStore`. */
export class ChatStore extends OptimisticStore<Chat> {
  readonly load = (id: Id) => putAnswer(() => getChat(id), putChat);

  constructor() {
    super();
    locate(CircleStore).keepFor(() => this.all().map(({ circleId }) => circleId));
  }

  /** Fields that are missing in the response keep their values. */
  putTold(chat: ToldChat, askedAt: Moment) {
    this.put(chat.id, { ...notTold, ...this.told(chat.id), ...chat }, askedAt);
  }
}

const notTold = { participants: [], myRole: 'NONE', isMuted: false } as const;

export const useChat = (id: Id) => useStoredItem(locate(ChatStore), id);

/** Puts the chat, its circle and everything in its messages into their stores. Returns the entry for a chat list. */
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
