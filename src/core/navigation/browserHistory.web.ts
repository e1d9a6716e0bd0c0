import type { NavigationState } from '@react-navigation/native';
import {
  closeTopOverlay,
  hasOpenOverlay,
  onOverlayChange,
} from 'ombrel_ui_components/src/focus/useCloseOnBack';
import { addressesOfPages, openPagesOf } from './addressesOfPages';
import { appRuns } from './appRuns';
import { pageOfPath } from './linkTargets';
import { isMainPageOpen, isStarting, navigationRef, openPageOf } from './navigation';
import type { PageToOpen } from './pages';

/**
 * The state of an entry in the browser's history. Each open page has one entry: entry number 2 belongs to the page with
 * two pages below.
 */
interface HistoryEntry {
  /** The addresses of the pages below, the lowest first. After a reload, they are all that is known of these pages. */
  readonly below: readonly string[];
}

const addressesBelow = () => (globalThis.history?.state as HistoryEntry | null)?.below ?? [];
const currentNumber = () => addressesBelow().length;
const currentAddresses = () => [...addressesBelow(), location.pathname];

const rootState = () => navigationRef.getRootState() ?? { routes: [] };
const openAddresses = () => addressesOfPages(rootState());

/** Browsers keep only about 50 entries. So the pages above this number share one entry. */
const maxNumber = 40;
const numberOfFrontPage = () => Math.min(openAddresses().length - 1, maxNumber);

/** The addresses of the open pages when the app was reloaded. Empty if only the first page was open. */
const reloadedAddresses = currentNumber() > 0 ? currentAddresses() : [];

/** The last navigation state at each entry, for the forward button. */
const lastStates: (NavigationState | undefined)[] = [];
// They can contain texts of the user who has just signed out.
appRuns.subscribe(() => void lastStates.splice(0));

/** The entry to which `history.go` is moving the browser. Undefined after its `popstate` event. */
let targetNumber: number | undefined;
let moveTimeout: ReturnType<typeof setTimeout>;

function moveBrowser(steps: number) {
  targetNumber = currentNumber() + steps;
  history.go(steps);
  // If the browser only goes back inside an iframe, such as that of a pod, the event is missing. Then go on.
  moveTimeout = setTimeout(() => {
    targetNumber = undefined;
    updateBrowserHistory();
  }, 1000);
}

/** False while the app starts. The loaded address then stays, because the user may reload again. */
const isFirstPageOpen = () => navigationRef.isReady() && !isStarting();

/** True from the user's press on the back or forward button until React has updated the page. */
let hasUserJustMoved = false;

/** Moves the browser to the entry of the front page. Call this after each change of the navigation state. */
export function updateBrowserHistory() {
  if (targetNumber !== undefined || !isFirstPageOpen()) return;
  const addresses = openAddresses();
  // An overlay on the first page has its own entry. Otherwise, the back button would leave the app.
  const number = Math.max(numberOfFrontPage(), hasOpenOverlay() ? 1 : 0);
  const steps = number - currentNumber();
  // If a page or overlay stays open after the user pressed the back button, return to its entry, which still exists.
  // Chrome's back button would skip a new entry, because the user hasn't tapped anything since.
  if (steps < 0 || (steps > 0 && hasUserJustMoved)) return moveBrowser(steps);
  // `pushState` deletes the entries after the current one, so delete their states too.
  if (steps > 0) lastStates.splice(currentNumber() + 1);
  for (let next = currentNumber() + 1; next <= number; next++)
    history.pushState({ below: addresses.slice(0, next) }, '', addresses[next]);
  history.replaceState({ below: addresses.slice(0, number) }, '', addresses.at(-1));
  // Not at `number`: an overlay may be using the entry of a closed page, which the forward button can still reopen.
  lastStates[numberOfFrontPage()] = navigationRef.getRootState();
}

/** Updates the history once React has removed a closed overlay, and added the one that replaces it. */
const updateSoon = () => void setTimeout(updateBrowserHistory);
onOverlayChange(updateSoon);

/** Shows the page of the current entry when the user presses the browser's back or forward button. */
globalThis.addEventListener?.('popstate', () => {
  // Compares the entries, because the user can press the back button while the app is moving the browser.
  hasUserJustMoved = currentNumber() !== targetNumber && isFirstPageOpen();
  targetNumber = undefined;
  clearTimeout(moveTimeout);
  // If an overlay is open, the back button only closes the overlay. The forward button also opens its page.
  if (hasUserJustMoved && (!closeTopOverlay() || currentNumber() > numberOfFrontPage())) showCurrentPage();
  setTimeout(() => {
    updateBrowserHistory();
    hasUserJustMoved = false;
  });
});

function showCurrentPage() {
  if (currentNumber() > numberOfFrontPage()) return reopenPage();
  for (let steps = numberOfFrontPage() - currentNumber(); steps > 0; steps--) {
    const { length } = openAddresses();
    navigationRef.goBack();
    // The page asks about unsaved changes, or has opened another page.
    if (openAddresses().length !== length - 1) return;
  }
}

/** Reopens the page of the current entry, to which the forward button led. */
function reopenPage() {
  const state = lastStates[currentNumber()];
  if (state && isAboveOpenPages(state)) return navigationRef.resetRoot(state);
  // After a sign-out, entries without a state are older and may belong to another user.
  if (!state && appRuns.value.number > 1) return;
  // After a reload, the entry of a lost page can remain above the front page and have the same address.
  const isOpen = location.pathname === openAddresses().at(-1);
  const page = isMainPageOpen() && !isOpen ? pageOfPath(location.pathname) : undefined;
  if (page) void openPageOf(page);
}

/** Returns false after a sign-in, or if the user has selected another tab since, so that other pages would be below. */
function isAboveOpenPages(state: NavigationState) {
  const keys = openPagesOf(state).map(({ key }) => key);
  return openPagesOf(rootState()).every(({ key }, i) => key === keys[i]);
}

/**
 * Returns the pages above the main page after a reload. Pages without their own address are lost. If no other page was
 * open, returns undefined: the link that led a new user to the app may still wait for the end of the sign-up.
 */
export function pagesAfterReload(): PageToOpen[] | undefined {
  if (!reloadedAddresses.some((address) => pageOfPath(address))) return undefined;
  // The user may have gone back while the app was starting. A post and the page for commenting on it share an address.
  return currentAddresses()
    .filter((address, i, all) => address !== all[i - 1])
    .flatMap((address) => pageOfPath(address) ?? []);
}
