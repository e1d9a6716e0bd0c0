import { isAppInForeground } from '../../../../core/device/appLifecycle';
import type { Id } from '../../../../core/paging';

/** Tracks which chat is in front: its new messages cause no badge and no banner. */
export class ChatsInFront {
  readonly #shown: Id[] = [];

  /** Returns a function to call when the chat closes or another page covers it. */
  show(chatId: Id) {
    this.#shown.push(chatId);
    let isShown = true;
    return () => {
      if (isShown) this.#shown.splice(this.#shown.lastIndexOf(chatId), 1);
      isShown = false;
    };
  }

  isInFront(chatId: Id): boolean {
    return isAppInForeground.value && this.#shown.at(-1) === chatId;
  }
}
