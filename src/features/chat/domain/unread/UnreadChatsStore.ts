import type { Id } from '../../../../core/paging';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import type { ChatType } from '../chat';

export interface UnreadChat {
  readonly chatId: Id;
  readonly chatType: ChatType;
  readonly lastMessageAt: string;
  /** 0 if the back end reported only that there are unread messages, not how many. */
  readonly unreadMessagesCount: number;
}

/** The chats with unread messages. The badge of the chat tab shows their number. */
export class UnreadChatsStore extends ObservableStore<readonly UnreadChat[]> {
  constructor() {
    super([]);
  }

  /** Applies a live unread count. A chat without unread messages is removed. */
  upsertUnreadChat(chat: UnreadChat) {
    if (chat.unreadMessagesCount === 0) {
      this.removeUnreadChat(chat.chatId);
      return;
    }
    const { unreadMessagesCount } = chat;
    const existing = this.value.find(({ chatId }) => chatId === chat.chatId);
    if (existing)
      this.publish(
        this.value.map((other) => (other === existing ? { ...existing, unreadMessagesCount } : other)),
      );
    else this.publish([...this.value, chat]);
  }

  removeUnreadChat(chatId: Id) {
    this.publish(this.value.filter((chat) => chat.chatId !== chatId));
  }
}
