import { locate } from '../../dependency_injection/locator';
import { logDebug, logError } from '../logging/logger';
import { closeSheets } from '../overlays/overlays';
import { showFailureToast } from '../overlays/showFailureToast';
import { UserStore } from '../session/UserStore';
import { tabStorage } from '../storage/deviceStorage';
import type { DeepLink, DeepLinkType } from './parseShareLink';

/** Where a link lies until somebody has signed in for it. */
const place = 'link that waits';

/** One that answers false has found nothing there. */
type Openers = { [Type in DeepLinkType]?: (link: Extract<DeepLink, { type: Type }>) => unknown };

/** Opens what links lead to. Each feature adds the targets that it has pages for. */
export class DeepLinkHandler {
  static readonly outlivesSession = true;
  readonly #openers: Openers = {};
  readonly #needNobody = new Set<string>();
  #isReady = false;
  #waiting: DeepLink[] = [];

  addTargets(openers: Openers) {
    Object.assign(this.#openers, openers);
  }

  /** Targets that open on the landing page too. */
  addTargetsForAnyone(openers: Openers) {
    this.addTargets(openers);
    for (const type of Object.keys(openers)) this.#needNobody.add(type);
  }

  /** Whether there is a page for it. */
  leadsSomewhere = ({ type }: DeepLink) => type in this.#openers;

  /** A link that starts the app waits until the main page is up, or that page would wipe it. */
  open(link: DeepLink) {
    if (!this.#isReady) {
      this.#waiting.push(link);
      return;
    }
    if (!locate(UserStore).isSignedIn) {
      logDebug(`User is not authenticated and deeplink requires to be, ignoring: ${link.type}`);
      return;
    }
    this.#openTarget(link);
  }

  #openTarget(link: DeepLink) {
    const open = this.#openers[link.type] as ((link: DeepLink) => unknown) | undefined;
    if (!open) return;
    // The page would stand below them.
    closeSheets()
      .then(() => open(link))
      .then((answer) => (answer === false ? showFailureToast() : undefined))
      .catch((error: unknown) => logError(error, `opening a link to a ${link.type}`));
  }

  /** What needs somebody who is signed in goes on waiting. */
  landingPageOpened() {
    const mayOpen = ({ type }: DeepLink) => this.#needNobody.has(type);
    const links = this.#waiting.filter(mayOpen);
    this.#waiting = this.#waiting.filter((link) => !mayOpen(link));
    this.#keepOnTheWayIn();
    for (const link of links) this.#openTarget(link);
  }

  /** Whoever signs in may load the app anew before they have. */
  #keepOnTheWayIn() {
    const waiting = this.#waiting.findLast(({ type }) => type !== '');
    const kept = tabStorage.getItem(place);
    if (waiting) tabStorage.setItem(place, JSON.stringify(waiting));
    else if (kept) this.#waiting.push(JSON.parse(kept) as DeepLink);
  }

  mainPageOpened() {
    this.#isReady = true;
    tabStorage.removeItem(place);
    for (const link of this.#waiting.splice(0)) this.open(link);
  }

  mainPageClosed() {
    this.#isReady = false;
  }
}
