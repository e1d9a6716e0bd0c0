import { mapItems, type Id } from '../../../core/paging';
import { keepAnswer } from '../../../core/state/keepAnswer';
import { OptimisticStore, type Moment } from '../../../core/state/OptimisticStore';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore, keepCircle } from '../../circles/domain/CircleStore';
import { getChat } from '../data/chatsRepository';
import type { Chat, ListedChat } from './chat';
import { keepMessage } from './keepMessages';
import type { ChatAnswer, ToldChat } from './parseChat';

/** Every chat that has come in, for the lists and its own page. Its circle is kept beside it. */
export class ChatStore extends OptimisticStore<Chat> {
  readonly load = (id: Id) => keepAnswer(() => getChat(id), keepChat);

  constructor() {
    super();
    locate(CircleStore).keepFor(() => this.all().map(({ circleId }) => circleId));
  }

  /** What the answer leaves out stays as it was. */
  keep(chat: ToldChat, askedAt: Moment) {
    this.put(chat.id, { ...notTold, ...this.told(chat.id), ...chat }, askedAt);
  }
}

const notTold = { participants: [], myRole: 'NONE', isMuted: false } as const;

export const useChat = (id: Id) => useStoredItem(locate(ChatStore), id);

/** Puts the chat, its circle and what came with the messages into the stores; answers what a list needs besides. */
export function keepChat(answer: ChatAnswer, askedAt: Moment): ListedChat {
  const { chat, circle, messages, unreadMessagesCount } = answer;
  if (circle) keepCircle(circle, askedAt);
  locate(ChatStore).keep(chat, askedAt);
  return {
    id: chat.id,
    unreadMessagesCount,
    messages: mapItems(messages, (message) => keepMessage(message, askedAt)),
  };
}
