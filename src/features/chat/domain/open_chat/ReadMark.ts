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
  readonly #storedMessages: StoredMessages;
  readonly #session = locate(Session).signal;
  /** Id of the newest message that the user has seen. */
  #lastSeenId = '';
  #isSending = false;
  #retryDelay = firstRetryDelay;
  #retryTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(chatId: Id, storedMessages: StoredMessages) {
    this.#chatId = chatId;
    this.#storedMessages = storedMessages;
  }

  /** To be called whenever new messages may have become visible. */
  update() {
    if (!locate(ChatsInFront).isInFront(this.#chatId)) return;
    locate(UnreadChatsStore).removeUnreadChat(this.#chatId);
    if (!this.#storedMessages.isCurrent) return;
    const myId = locate(UserStore).value.user.id;
    const { items } = this.#storedMessages;
    // The user's own messages are never unread, but older ones from others may be.
    const newest = items.find(({ author }) => author.id !== myId) ?? items[0];
    if (!newest || newest.id === this.#lastSeenId) return;
    this.#lastSeenId = newest.id;
    this.#retryDelay = firstRetryDelay;
    void this.#sendReadMark();
  }

  /** Retries until it succeeds, also after the chat is closed. Stops at sign-out, as the next user hasn't read it. */
  async #sendReadMark(): Promise<void> {
    clearTimeout(this.#retryTimer);
    if (this.#isSending || this.#session.aborted) return;
    this.#isSending = true;
    const messageId = this.#lastSeenId;
    const result = await markMessageAsRead(messageId);
    this.#isSending = false;
    if (this.#lastSeenId !== messageId) return this.#sendReadMark();
    if ('value' in result) return;
    this.#retryTimer = setTimeout(() => void this.#sendReadMark(), this.#retryDelay);
    this.#retryDelay *= 2;
  }
}

/** In milliseconds. Doubles with each retry, as some requests always fail, such as for a chat the user has left. */
const firstRetryDelay = 1000;
