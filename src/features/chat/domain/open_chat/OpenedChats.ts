import type { Id } from '../../../../core/paging';
import { ChatMessagesService } from './ChatMessagesService';

/** The chats that were opened in this session, one service each. */
export class OpenedChats {
  readonly #services = new Map<Id, ChatMessagesService>();

  messagesOf(chatId: Id): ChatMessagesService {
    const service = this.#services.get(chatId) ?? new ChatMessagesService(chatId);
    this.#services.set(chatId, service);
    return service;
  }
}
