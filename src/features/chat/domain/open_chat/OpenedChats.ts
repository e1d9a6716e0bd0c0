import type { Id } from '../../../../core/paging';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { locate } from '../../../../dependency_injection/locator';
import { ChatStore } from '../ChatStore';
import { ChatMessagesService } from './ChatMessagesService';
import { hasKeptUnsent } from './ChatDraftStorage';

/** The chats opened in this session, with one `ChatMessagesService` each. */
export class OpenedChats {
  readonly #services = new Map<Id, ChatMessagesService>();
  /** Ids of the chats with unsent messages, which the chat lists mark. */
  readonly unsent = new ObservableStore<readonly Id[]>([]);

  constructor() {
    locate(ChatStore).retain(() => this.#services.keys());
  }

  /** The chat must be in the `ChatStore`. */
  messagesOf(chatId: Id): ChatMessagesService {
    const known = this.#services.get(chatId);
    if (known) return known;
    const service = new ChatMessagesService(chatId);
    this.#services.set(chatId, service);
    service.state.subscribe(() => this.#noteUnsent(chatId, service));
    return service;
  }

  /** Restores the mark of a chat with unsent messages after an app restart, unless they turn out to be stored. */
  restoreUnsentMark(chatId: Id) {
    if (!locate(ChatStore).get(chatId) || !hasKeptUnsent(chatId)) return;
    const service = this.messagesOf(chatId);
    void service.firstLoad().then(() => this.#noteUnsent(chatId, service));
  }

  #noteUnsent(chatId: Id, { state }: ChatMessagesService) {
    const { hasUnsent } = state.value;
    const known = this.unsent.value;
    if (known.includes(chatId) === hasUnsent) return;
    this.unsent.publish(hasUnsent ? [...known, chatId] : known.filter((id) => id !== chatId));
  }
}
