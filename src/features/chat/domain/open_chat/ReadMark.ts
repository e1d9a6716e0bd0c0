import type { Id } from '../../../../core/paging';
import { UserStore } from '../../../../core/session/UserStore';
import { locate } from '../../../../dependency_injection/locator';
import { markMessageAsRead } from '../../data/messagesRepository';
import { ChatsInFront } from '../unread/ChatsInFront';
import { UnreadChatsStore } from '../unread/UnreadChatsStore';
import type { StoredMessages } from './StoredMessages';

/** Up to where the signed-in user has read one chat, as the back end is told. */
export class ReadMark {
  readonly #chatId: Id;
  readonly #stored: StoredMessages;
  #readUpTo = '';
  #isMoving = false;

  constructor(chatId: Id, stored: StoredMessages) {
    this.#chatId = chatId;
    this.#stored = stored;
  }

  /** To be called whenever something may have come into sight. */
  update() {
    if (!locate(ChatsInFront).isInFront(this.#chatId)) return;
    locate(UnreadChatsStore).removeUnreadChat(this.#chatId);
    if (this.#stored.isCurrent) void this.#moveToNewest();
  }

  async #moveToNewest() {
    const myId = locate(UserStore).value.user.id;
    const { items } = this.#stored;
    // One's own messages aren't unread; what others wrote before them may be.
    const newest = items.find(({ author }) => author.id !== myId) ?? items[0];
    if (!newest || newest.id === this.#readUpTo || this.#isMoving) return;
    this.#isMoving = true;
    const answer = await markMessageAsRead(newest.id);
    this.#isMoving = false;
    if ('failure' in answer) return;
    this.#readUpTo = newest.id;
    this.update();
  }
}
