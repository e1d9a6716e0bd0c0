import type { Id } from '../../../../core/paging';
import type { Chat } from '../chat';
import { ChatMessagesService } from './ChatMessagesService';

/** The chats that were opened in this session, one service each. */
export class OpenedChats {
  readonly #services = new Map<Id, ChatMessagesService>();

  messagesOf(chat: Chat): ChatMessagesService {
    const service = this.#services.get(chat.id) ?? new ChatMessagesService(chat);
    this.#services.set(chat.id, service);
    return service;
  }
}
