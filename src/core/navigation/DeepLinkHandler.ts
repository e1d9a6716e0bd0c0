import { locate } from '../../dependency_injection/locator';
import { logDebug, logError } from '../logging/logger';
import { closeSheets } from '../overlays/overlays';
import { UserStore } from '../session/UserStore';
import { opensWithoutSignIn, hasPageForLink, pageOfLink } from './linkTargets';
import { openPageOf } from './navigation';
import { preloadPages } from './pages';
import type { DeepLink } from './parseShareLink';
import { PendingLink } from './PendingLink';

/** Opens the pages that links lead to. */
export class DeepLinkHandler {
  static readonly outlivesSession = true;
  readonly #pendingLink = locate(PendingLink);
  #isMainPageOpen = false;

  /** Opens the page of a link. If the link starts the app, waits for the main page, which would replace the link's page. */
  open(link: DeepLink) {
    if (!hasPageForLink(link)) return;
    if (this.#isMainPageOpen && !locate(UserStore).isSignedIn) {
      logDebug(`Ignoring a link because no user is signed in: ${link.type}`);
      return;
    }
    this.#pendingLink.put(link);
    if (this.#isMainPageOpen) return this.#openPendingLink();
    const page = pageOfLink(link);
    if (page) preloadPages(page.name);
  }

  /** Opens the pending link, unless its page requires a signed-in user. */
  onLandingPageOpened() {
    const { link } = this.#pendingLink;
    if (!link || !opensWithoutSignIn(link)) return;
    this.#openPendingLink();
    this.#pendingLink.forget();
  }

  onMainPageOpened() {
    this.#isMainPageOpen = true;
    this.#openPendingLink();
  }

  onMainPageClosed() {
    this.#isMainPageOpen = false;
  }

  #openPendingLink() {
    const link = this.#pendingLink.take();
    const page = link && pageOfLink(link);
    if (!page) return;
    // Open sheets would cover the page.
    closeSheets()
      .then(() => void openPageOf(page))
      .catch((error: unknown) => logError(error, `opening a link to a ${link.type}`));
  }
}
