import type { Id } from '../../../../core/paging';
import { Session } from '../../../../core/session/Session';
import { UserStore } from '../../../../core/session/UserStore';
import { locate } from '../../../../dependency_injection/locator';
import { markMessageAsRead } from '../../data/messagesRepository';
import { ChatsInFront } from '../unread/ChatsInFront';
import { UnreadChatsStore } from '../unread/UnreadChatsStore';
import type { StoredMessages } from './StoredMessages';

/** Reports to the back end up to which message the signed-in user has read one chat. */
export class ReadMark {
  readonly #chatId: Id;
  readonly #stored: StoredMessages;
  readonly #session = locate(Session).signal;
  /** Id of the newest message that the user has seen. */
  #seen = '';
  #isTelling = false;
  #pause = shortestPause;
  #retryTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(chatId: Id, stored: StoredMessages) {
    this.#chatId = chatId;
    this.#stored = stored;
  }

  /** To be called whenever new messages may have become visible. */
  update() {
    if (!locate(ChatsInFront).isInFront(this.#chatId)) return;
    locate(UnreadChatsStore).removeUnreadChat(this.#chatId);
    if (!this.#stored.isCurrent) return;
    const myId = locate(UserStore).value.user.id;
    const { items } = this.#stored;
    // The user's own messages are never unread, but older ones from others may be.
    const newest = items.find(({ author }) => author.id !== myId) ?? items[0];
    if (!newest || newest.id === this.#seen) return;
    this.#seen = newest.id;
    this.#pause = shortestPause;
    void this.#sendReadMark();
  }

  /** Retries until it succeeds, also after the chat is closed. Stops at sign-out, as the next user hasn't read it. */
  async #sendReadMark(): Promise<void> {
    clearTimeout(this.#retryTimer);
    if (this.#isTelling || this.#session.aborted) return;
    this.#isTelling = true;
    const messageId = this.#seen;
    const answer = await markMessageAsRead(messageId);
    this.#isTelling = false;
    if (this.#seen !== messageId) return this.#sendReadMark();
    if ('value' in answer) return;
    this.#retryTimer = setTimeout(() => void this.#sendReadMark(), this.#pause);
    this.#pause *= 2;
  }
}

/** In milliseconds. Doubles with each retry, as some requests always fail, such as for a chat the user has left. */
const shortestPause = 1000;
