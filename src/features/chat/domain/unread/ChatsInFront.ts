import { appIsInFront } from '../../../../core/device/appLifecycle';
import type { Id } from '../../../../core/paging';

/** Which chat the user is looking at: it raises no badge, and no banner tells of it. */
export class ChatsInFront {
  readonly #shown: Id[] = [];

  /** Answers what to call when another page covers the chat, or it closes. */
  show(chatId: Id) {
    this.#shown.push(chatId);
    let isShown = true;
    return () => {
      if (isShown) this.#shown.splice(this.#shown.lastIndexOf(chatId), 1);
      isShown = false;
    };
  }

  isInFront(chatId: Id): boolean {
    return appIsInFront.value && this.#shown.at(-1) === chatId;
  }
}
