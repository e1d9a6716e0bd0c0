import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { ChatStore } from '../ChatStore';
import { ChatMessagesService } from './ChatMessagesService';

/** The chats that were opened in this session, one service each. */
export class OpenedChats {
  readonly #services = new Map<Id, ChatMessagesService>();

  constructor() {
    locate(ChatStore).keepFor(() => this.#services.keys());
  }

  /** Of a chat that is known. */
  messagesOf(chatId: Id): ChatMessagesService {
    const service = this.#services.get(chatId) ?? new ChatMessagesService(chatId);
    this.#services.set(chatId, service);
    return service;
  }
}
