import type { Id } from '../../../../core/paging';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { locate } from '../../../../dependency_injection/locator';
import { ChatStore } from '../ChatStore';
import { ChatMessagesService } from './ChatMessagesService';
import { hasKeptUnsent } from './KeptDrafts';

/** The chats that were opened in this session, one service each. */
export class OpenedChats {
  readonly #services = new Map<Id, ChatMessagesService>();
  /** Those in which something wasn't sent, for whoever has left them since. */
  readonly unsent = new ObservableStore<readonly Id[]>([]);

  constructor() {
    locate(ChatStore).keepFor(() => this.#services.keys());
  }

  /** Of a chat that is known. */
  messagesOf(chatId: Id): ChatMessagesService {
    const known = this.#services.get(chatId);
    if (known) return known;
    const service = new ChatMessagesService(chatId);
    this.#services.set(chatId, service);
    service.state.subscribe(() => this.#noteUnsent(chatId, service));
    return service;
  }

  /** What wasn't sent before a new start is told as well. It may have arrived after all, so that is looked up. */
  recallUnsent(chatId: Id) {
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
