import { closeTopOverlay } from 'ombrel_ui_components/src/focus/useCloseOnBack';
import { appRuns } from './appRuns';
import { pageOfPath } from './linkTargets';
import type { PageToOpen } from './pages';

/**
 * The state of a history entry. The browser's history survives a reload, but React Navigation then knows only the
 * current entry and later ones. So each entry also stores which pages are below it.
 */
interface HistoryEntry {
  /** Set by React Navigation. */
  readonly id: string;
  /** The position in the browser's history. The entry with which the app was opened has 0. */
  readonly number: number;
  /** The paths of the pages below, the nearest one last. */
  readonly below: readonly string[];
}

const currentEntry = (): HistoryEntry => ({
  id: '',
  number: 0,
  below: [],
  ...(globalThis.history?.state as Partial<HistoryEntry> | null),
});

/** The ids of the entries that React Navigation knows, the oldest first. */
let knownIds: string[] = [];

/** The key of a page and, if it is in a tab, of the main page around it. Otherwise, both are the same. */
type PageKeys = readonly (string | undefined)[];

/** The keys of each entry's page, by the entry's id. */
const pageKeysOfEntry = new Map<string, PageKeys>();

/** The path at which the app was reloaded, if other pages of the app were below. */
let reloadedPath: string | undefined;

/** True from a call of `leaveReloadedPage` until its `popstate` event. */
let isLeavingReloadedPage = false;

/**
 * Replaces the browser's history functions, so call this before the first render. Entries from before a reload can open
 * their pages only once the main page is open.
 */
export function patchBrowserHistory(isMainPageOpen: () => boolean, frontPageKeys: () => PageKeys) {
  if (currentEntry().number > 0) reloadedPath = location.pathname;
  let front = { entry: currentEntry(), path: location.pathname };
  const updateFront = () => (front = { entry: currentEntry(), path: location.pathname });
  appRuns.subscribe(() => (knownIds = []));

  const { pushState, replaceState, go } = history;
  history.pushState = (state: Partial<HistoryEntry>, ...address) => {
    const { id: current, number, below } = currentEntry();
    const { id = '' } = state;
    // The browser drops the entries after the current one.
    knownIds = [...knownIds.slice(0, knownIds.indexOf(current) + 1), id];
    pageKeysOfEntry.set(id, frontPageKeys());
    const entry = { ...state, number: number + 1, below: [...below, location.pathname] };
    pushState.call(history, entry, ...address);
    updateFront();
  };
  history.replaceState = (state: Partial<HistoryEntry> | null, ...address) => {
    const { id = '' } = state ?? {};
    if (!knownIds.includes(id)) knownIds = [id];
    pageKeysOfEntry.set(id, frontPageKeys());
    replaceState.call(history, { ...currentEntry(), ...state }, ...address);
    const { below } = currentEntry();
    const { pathname } = location;
    // The front page has closed, and the one below it is now in front.
    if (pathname !== front.path && below.includes(pathname))
      replaceState.call(
        history,
        { ...currentEntry(), below: below.slice(0, below.lastIndexOf(pathname)) },
        '',
      );
    updateFront();
  };
  // When pages close, React Navigation goes back to the nearest entry with the address of the new front page. All tabs
  // and all pages without their own address have "/", so go to the entry that belongs to the front page instead. A tab
  // without an entry takes over that of another tab. So does a tab to which the user switches directly: the old tab may
  // still have an open page, which later gets only one entry for itself and the page below.
  history.go = (steps = 0) => {
    const { id } = currentEntry();
    const [pageKey, rootPageKey] = frontPageKeys();
    const below = knownIds
      .slice(0, Math.max(0, knownIds.indexOf(id)))
      .map((other) => pageKeysOfEntry.get(other) ?? []);
    const isSameRootPage = pageKeysOfEntry.get(id)?.[1] === rootPageKey;
    const ownIndex = isSameRootPage ? -1 : below.findLastIndex(([key]) => key === pageKey);
    const index = ownIndex >= 0 ? ownIndex : below.findLastIndex(([, key]) => key === rootPageKey);
    go.call(history, steps < 0 && index >= 0 ? index - below.length : steps);
  };

  let isReturning = false;
  // Runs before React Navigation's listener, which gets every event that isn't stopped here.
  addEventListener('popstate', (event) => {
    const previous = front;
    updateFront();
    const distance = front.entry.number - previous.entry.number;
    const redirect = (steps: number) => {
      event.stopImmediatePropagation();
      history.go(steps);
    };
    if (isReturning) {
      isReturning = false;
      event.stopImmediatePropagation();
    } else if (isLeavingReloadedPage) {
      isLeavingReloadedPage = false;
    } else if (knownIds.includes(front.entry.id) || distance === 0) {
      return;
    } else if (closeTopOverlay()) {
      // The back button closes a sheet or another overlay first. The browser has already left the entry, so return to
      // it.
      isReturning = true;
      redirect(-distance);
    } else if (isMainPageOpen() && front.path === previous.path && front.entry.number > 0) {
      // Skip entries with the same address, which pages without their own have: nothing would seem to happen.
      redirect(Math.sign(distance));
    }
  });
}

/**
 * Returns the pages above the main page after a reload; undefined if no page was reloaded. Reads the current address,
 * because the user may have gone back while the app was starting.
 */
export function pagesAfterReload(): PageToOpen[] | undefined {
  if (reloadedPath === undefined || !pageOfPath(reloadedPath)) return undefined;
  const page = pageOfPath(location.pathname);
  return page ? [page] : [];
}

/**
 * Goes back from the reloaded page to the one below it. Returns false if there is none. Uses the browser's history: if
 * the page below replaced the current entry, the browser's back button would show it a second time.
 */
export function leaveReloadedPage(): boolean {
  const { id, below } = currentEntry();
  const nearest = below.findLastIndex((address) => address !== location.pathname);
  if (id !== knownIds[0] || location.pathname === '/' || nearest < 0) return false;
  // The second tap of a double tap must not go back another time.
  if (!isLeavingReloadedPage) history.go(nearest - below.length);
  isLeavingReloadedPage = true;
  return true;
}
