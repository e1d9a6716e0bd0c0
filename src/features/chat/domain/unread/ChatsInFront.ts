import { isAppInForeground } from '../../../../core/device/appLifecycle';
import type { Id } from '../../../../core/paging';

/** Tracks which chat is in front: its new messages cause no badge and no banner. */
export class ChatsInFront {
  readonly #shownIds: Id[] = [];

  /** Call this when a chat appears. Returns a function to call when the chat closes or another page covers it. */
  show(chatId: Id) {
    this.#shownIds.push(chatId);
    let isShown = true;
    return () => {
      if (isShown) this.#shownIds.splice(this.#shownIds.lastIndexOf(chatId), 1);
      isShown = false;
    };
  }

  isInFront(chatId: Id): boolean {
    return isAppInForeground.value && this.#shownIds.at(-1) === chatId;
  }
}
