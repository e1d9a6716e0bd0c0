import type { Id } from '../../../../core/paging';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { locate } from '../../../../dependency_injection/locator';
import { ChatStore } from '../ChatStore';
import { ChatMessagesService } from './ChatMessagesService';
import { hasUnsentMessages } from './ChatDraftStorage';

/** The chats opened in this session, with one `ChatMessagesService` each. */
export class OpenedChats {
  readonly #services = new Map<Id, ChatMessagesService>();
  /** Ids of the chats with unsent messages, which the chat lists mark. */
  readonly idsWithUnsentMessages = new ObservableStore<readonly Id[]>([]);

  constructor() {
    locate(ChatStore).retain(() => this.#services.keys());
  }

  /** The chat must be in the `ChatStore`. */
  messagesOf(chatId: Id): ChatMessagesService {
    const existing = this.#services.get(chatId);
    if (existing) return existing;
    const service = new ChatMessagesService(chatId);
    this.#services.set(chatId, service);
    service.state.subscribe(() => this.#updateUnsentMark(chatId, service));
    return service;
  }

  /** Restores the mark of a chat with unsent messages after an app restart, unless the back end has stored them. */
  restoreUnsentMark(chatId: Id) {
    if (!locate(ChatStore).get(chatId) || !hasUnsentMessages(chatId)) return;
    const service = this.messagesOf(chatId);
    void service.waitForFirstLoad().then(() => this.#updateUnsentMark(chatId, service));
  }

  #updateUnsentMark(chatId: Id, { state }: ChatMessagesService) {
    const { hasUnsentMessages } = state.value;
    const unsentIds = this.idsWithUnsentMessages.value;
    if (unsentIds.includes(chatId) === hasUnsentMessages) return;
    this.idsWithUnsentMessages.publish(
      hasUnsentMessages ? [...unsentIds, chatId] : unsentIds.filter((id) => id !== chatId),
    );
  }
}
