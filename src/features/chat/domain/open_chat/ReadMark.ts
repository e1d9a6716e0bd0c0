import type { Id } from '../../../../core/paging';
import { Session } from '../../../../core/session/Session';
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
  readonly #session = locate(Session).signal;
  /** The newest message that was in front. */
  #seen = '';
  #isTelling = false;
  #pause = shortestPause;
  #again: ReturnType<typeof setTimeout> | undefined;

  constructor(chatId: Id, stored: StoredMessages) {
    this.#chatId = chatId;
    this.#stored = stored;
  }

  /** To be called whenever something may have come into sight. */
  update() {
    if (!locate(ChatsInFront).isInFront(this.#chatId)) return;
    locate(UnreadChatsStore).removeUnreadChat(this.#chatId);
    if (!this.#stored.isCurrent) return;
    const myId = locate(UserStore).value.user.id;
    const { items } = this.#stored;
    // One's own messages aren't unread; what others wrote before them may be.
    const newest = items.find(({ author }) => author.id !== myId) ?? items[0];
    if (!newest || newest.id === this.#seen) return;
    this.#seen = newest.id;
    this.#pause = shortestPause;
    void this.#tell();
  }

  /** Goes on until the back end knows, whatever the user looks at since. The next one to sign in has read nothing. */
  async #tell(): Promise<void> {
    clearTimeout(this.#again);
    if (this.#isTelling || this.#session.aborted) return;
    this.#isTelling = true;
    const messageId = this.#seen;
    const answer = await markMessageAsRead(messageId);
    this.#isTelling = false;
    if (this.#seen !== messageId) return this.#tell();
    if ('value' in answer) return;
    this.#again = setTimeout(() => void this.#tell(), this.#pause);
    this.#pause *= 2;
  }
}

/** In milliseconds. It doubles each time: some are refused for good, such as in a chat that one has left. */
const shortestPause = 1000;
