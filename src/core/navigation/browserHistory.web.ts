import { closeFront } from 'ombrel_ui_components/src/focus/useLeavingKeys';
import { appRuns } from './appRuns';
import { pageAt } from './linkTargets';
import type { PageToOpen } from './pages';

/**
 * The browser's history outlives a reload, but React Navigation then knows nothing of the steps before: only the one that
 * it stands on, and those that follow. So each step carries with it what lies below.
 */
interface Step {
  /** React Navigation's own. */
  readonly id: string;
  readonly number: number;
  /** The addresses of the pages below, the nearest at the end. */
  readonly below: readonly string[];
}

const stepNow = (): Step => ({
  id: '',
  number: 0,
  below: [],
  ...(globalThis.history?.state as Partial<Step> | null),
});

/** The steps that React Navigation knows, the first of them at the beginning. */
let known: string[] = [];

/** The address that was loaded anew above other pages of the app. */
let reloaded: string | undefined;

/** The page itself has asked for the step that comes next. */
let isGoingBelow = false;

/** To be called before the first page is drawn. `leadsOn` tells whether steps from before a reload have their pages. */
export function followHistory(leadsOn: () => boolean) {
  if (stepNow().number > 0) reloaded = location.pathname;
  let front = { step: stepNow(), path: location.pathname };
  const comeToFront = () => (front = { step: stepNow(), path: location.pathname });
  appRuns.subscribe(() => (known = []));

  const { pushState, replaceState } = history;
  history.pushState = (state: Partial<Step>, ...address) => {
    const { number, below } = stepNow();
    known.push(state.id ?? '');
    const step = { ...state, number: number + 1, below: [...below, location.pathname] };
    pushState.call(history, step, ...address);
    comeToFront();
  };
  history.replaceState = (state: Partial<Step> | null, ...address) => {
    const { id = '' } = state ?? {};
    if (!known.includes(id)) known = [id];
    replaceState.call(history, { ...stepNow(), ...state }, ...address);
    const { below } = stepNow();
    const { pathname } = location;
    // A page that closed has made room for one below it.
    if (pathname !== front.path && below.includes(pathname))
      replaceState.call(history, { ...stepNow(), below: below.slice(0, below.lastIndexOf(pathname)) }, '');
    comeToFront();
  };

  let isReturning = false;
  // It comes before React Navigation's, which hears of all that isn't stopped here.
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
    } else if (closeFront()) {
      // As on the steps that it knows: what lies over a page closes first, and the page stays.
      isReturning = true;
      goOn(-way);
    } else if (leadsOn() && front.path === left.path && front.step.number > 0) {
      // Several steps can have one address, as all pages without their own: nothing would seem to happen.
      goOn(Math.sign(way));
    }
  });
}

/**
 * What lies above the main page after a reload; undefined where no page was loaded anew. Whoever has gone back while the
 * app began may be at another address by now.
 */
export function pagesAfterReload(): PageToOpen[] | undefined {
  if (reloaded === undefined || !pageAt(reloaded)) return undefined;
  const page = pageAt(location.pathname);
  return page ? [page] : [];
}

/**
 * Leads back from the page that was loaded anew to what lay below, through the steps themselves: written over its step, the
 * one below would come once more with the browser's button. Answers whether there is anything.
 */
export function goBelowReloaded(): boolean {
  const { id, below } = stepNow();
  const nearest = below.findLastIndex((address) => address !== location.pathname);
  if (id !== known[0] || location.pathname === '/' || nearest < 0) return false;
  // The second of two taps finds the page still there.
  if (!isGoingBelow) history.go(nearest - below.length);
  isGoingBelow = true;
  return true;
}
