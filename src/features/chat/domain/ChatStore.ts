import { mapItems, type Id } from '../../../core/paging';
import { OptimisticStore, type LogicalTime } from '../../../core/state/OptimisticStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore, putCircle } from '../../circles/domain/CircleStore';
import { getChat } from '../data/chatsRepository';
import type { Chat, ListedChat } from './chat';
import type { ParsedChat, PartialChat } from './parseChat';
import { putEntitiesOfMessage } from './putMessages';

/** All loaded chats, for the chat lists and the chat page. Their circles are in the `CircleStore`. */
export class ChatStore extends OptimisticStore<Chat> {
  readonly load = (id: Id) => loadIntoStore(() => getChat(id), putChat);

  constructor() {
    super();
    locate(CircleStore).retain(() => this.all().map(({ circleId }) => circleId));
  }

  /** Fields that are missing in the response keep their values. */
  putPartial(chat: PartialChat, requestedAt: LogicalTime) {
    this.put(chat.id, { ...missingFieldDefaults, ...this.serverCopy(chat.id), ...chat }, requestedAt);
  }
}

const missingFieldDefaults = { participants: [], myRole: 'NONE', isMuted: false } as const;

export const useChat = (id: Id) => useStoredItem(locate(ChatStore), id);

/** Puts the chat, its circle and everything in its messages into their stores. Returns the entry for a chat list. */
export function putChat(parsedChat: ParsedChat, requestedAt: LogicalTime): ListedChat {
  const { chat, circle, messages, unreadMessagesCount } = parsedChat;
  if (circle) putCircle(circle, requestedAt);
  locate(ChatStore).putPartial(chat, requestedAt);
  return {
    id: chat.id,
    unreadMessagesCount,
    messages: mapItems(messages, (message) => putEntitiesOfMessage(message, requestedAt)),
  };
}
