import { locate } from '../../dependency_injection/locator';
import { logDebug, logError } from '../logging/logger';
import { closeSheets } from '../overlays/overlays';
import { UserStore } from '../session/UserStore';
import { isForAnyone, hasPageForLink, pageOfLink } from './linkTargets';
import { openPageOf } from './navigation';
import { preparePages } from './pages';
import type { DeepLink } from './parseShareLink';
import { PendingLink } from './PendingLink';

/** Opens the pages that links lead to. */
export class DeepLinkHandler {
  static readonly outlivesSession = true;
  readonly #waiting = locate(PendingLink);
  #isReady = false;

  /** A link that starts the app waits for the main page, which would otherwise replace the link's page. */
  open(link: DeepLink) {
    if (!hasPageForLink(link)) return;
    if (this.#isReady && !locate(UserStore).isSignedIn) {
      logDebug(`Ignoring a link because no user is signed in: ${link.type}`);
      return;
    }
    this.#waiting.put(link);
    if (this.#isReady) return this.#openWaiting();
    const page = pageOfLink(link);
    if (page) preparePages(page.name);
  }

  /** Opens the pending link, unless its page requires a signed-in user. */
  landingPageOpened() {
    const { link } = this.#waiting;
    if (!link || !isForAnyone(link)) return;
    this.#openWaiting();
    this.#waiting.forget();
  }

  mainPageOpened() {
    this.#isReady = true;
    this.#openWaiting();
  }

  mainPageClosed() {
    this.#isReady = false;
  }

  #openWaiting() {
    const link = this.#waiting.take();
    const page = link && pageOfLink(link);
    if (!page) return;
    // Open sheets would cover the page.
    closeSheets()
      .then(() => void openPageOf(page))
      .catch((error: unknown) => logError(error, `opening a link to a ${link.type}`));
  }
}
