import { closeTopOverlay } from 'ombrel_ui_components/src/focus/useCloseOnBack';
import { appRuns } from './appRuns';
import { pageAt } from './linkTargets';
import type { PageToOpen } from './pages';

/**
 * The state of a history entry. The browser's history survives a reload, but React Navigation then knows only the
 * current entry and later ones. So each entry also stores which pages are below it.
 */
interface Step {
  /** Set by React Navigation. */
  readonly id: string;
  readonly number: number;
  /** The paths of the pages below, the nearest one last. */
  readonly below: readonly string[];
}

const stepNow = (): Step => ({
  id: '',
  number: 0,
  below: [],
  ...(globalThis.history?.state as Partial<Step> | null),
});

/** The ids of the entries that React Navigation knows, the oldest first. */
let known: string[] = [];

/** The key of each entry's page, by the entry's id. */
const pages = new Map<string, string | undefined>();

/** The path at which the app was reloaded, if other pages of the app were below. */
let reloaded: string | undefined;

/** True from a call of `goBelowReloaded` until its `popstate` event. */
let isGoingBelow = false;

/**
 * Call this before the first render. `leadsOn` returns true if entries from before a reload can open their pages.
 * `frontPage` returns the key of the front page, or of the main page if a tab is in front.
 */
export function followHistory(leadsOn: () => boolean, frontPage: () => string | undefined) {
  if (stepNow().number > 0) reloaded = location.pathname;
  let front = { step: stepNow(), path: location.pathname };
  const comeToFront = () => (front = { step: stepNow(), path: location.pathname });
  appRuns.subscribe(() => (known = []));

  const { pushState, replaceState, go } = history;
  history.pushState = (state: Partial<Step>, ...address) => {
    const { id: current, number, below } = stepNow();
    const { id = '' } = state;
    // The browser drops the entries after the current one.
    known = [...known.slice(0, known.indexOf(current) + 1), id];
    pages.set(id, frontPage());
    const step = { ...state, number: number + 1, below: [...below, location.pathname] };
    pushState.call(history, step, ...address);
    comeToFront();
  };
  history.replaceState = (state: Partial<Step> | null, ...address) => {
    const { id = '' } = state ?? {};
    if (!known.includes(id)) known = [id];
    pages.set(id, frontPage());
    replaceState.call(history, { ...stepNow(), ...state }, ...address);
    const { below } = stepNow();
    const { pathname } = location;
    // The front page has closed, and the one below it is now in front.
    if (pathname !== front.path && below.includes(pathname))
      replaceState.call(history, { ...stepNow(), below: below.slice(0, below.lastIndexOf(pathname)) }, '');
    comeToFront();
  };
  // When pages close, React Navigation goes back to the nearest entry with the address of the page now in front. Pages
  // without their own address all have "/", so that entry may belong to another closed page. This finds the right one.
  history.go = (steps = 0) => {
    const below = known.slice(0, Math.max(0, known.indexOf(stepNow().id)));
    const place = below.findLastIndex((id) => pages.get(id) === frontPage());
    go.call(history, steps < 0 && place >= 0 ? place - below.length : steps);
  };

  let isReturning = false;
  // Runs before React Navigation's listener, which gets every event that isn't stopped here.
  addEventListener('popstate', (event) => {
    const left = front;
    comeToFront();
    const way = front.step.number - left.step.number;
    const goOn = (steps: number) => {
      event.stopImmediatePropagation();
      history.go(steps);
    };
    if (isReturning) {
      isReturning = false;
      event.stopImmediatePropagation();
    } else if (isGoingBelow) {
      isGoingBelow = false;
    } else if (known.includes(front.step.id) || way === 0) {
      return;
    } else if (closeTopOverlay()) {
      // As on known entries, the back button closes a sheet or another overlay first, and the page stays.
      isReturning = true;
      goOn(-way);
    } else if (leadsOn() && front.path === left.path && front.step.number > 0) {
      // Skip entries with the same address, which pages without their own have: nothing would seem to happen.
      goOn(Math.sign(way));
    }
  });
}

/**
 * Returns the pages above the main page after a reload; undefined if no page was reloaded. Reads the current address,
 * because the user may have gone back while the app was starting.
 */
export function pagesAfterReload(): PageToOpen[] | undefined {
  if (reloaded === undefined || !pageAt(reloaded)) return undefined;
  const page = pageAt(location.pathname);
  return page ? [page] : [];
}

/**
 * Goes back from the reloaded page to the one below it. Returns false if there is none. Uses the browser's history: if
 * the page below replaced the current entry, the browser's back button would show it a second time.
 */
export function goBelowReloaded(): boolean {
  const { id, below } = stepNow();
  const nearest = below.findLastIndex((address) => address !== location.pathname);
  if (id !== known[0] || location.pathname === '/' || nearest < 0) return false;
  // The second tap of a double tap must not go back another time.
  if (!isGoingBelow) history.go(nearest - below.length);
  isGoingBelow = true;
  return true;
}
