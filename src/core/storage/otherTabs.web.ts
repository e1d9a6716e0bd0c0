import { reloadApp } from '../device/reloadApp';
import { logError } from '../logging/logger';
import { sharedStorage } from './deviceStorage';

/** Changes whenever somebody signs in or out. */
const key = 'session';
const read = () => sharedStorage.getItem(key);
let joined = read();

/** Somebody has signed in or out in another tab, and this one hasn't begun anew yet. */
const isOutdated = () => read() !== joined;

/**
 * What belongs to whoever is signed in, in all tabs. A tab that still shows somebody else finds nothing in it and changes
 * nothing: the tokens of one person never go out with what another has written.
 */
export const userStorage: Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> = {
  getItem: (name) => (isOutdated() ? null : sharedStorage.getItem(name)),
  setItem(name, value) {
    if (!isOutdated()) sharedStorage.setItem(name, value);
  },
  removeItem(name) {
    if (!isOutdated()) sharedStorage.removeItem(name);
  },
};

function tellOtherTabs() {
  try {
    joined = Math.random().toString(36).slice(2);
    sharedStorage.setItem(key, joined);
  } catch (error) {
    // A full storage takes nothing in, and that something has gone is a change too.
    sharedStorage.removeItem(key);
    joined = read();
    logError(error, 'telling the other tabs');
  }
}

/** To be called before somebody's tokens are stored. The other tabs begin anew as them. */
export const signInAllTabs = tellOtherTabs;

/** To be called before somebody's tokens are removed. Whoever has signed in elsewhere meanwhile stays. */
export function signOutAllTabs() {
  if (!isOutdated()) tellOtherTabs();
}

let beginAnew = () => {};

/** Begins anew if somebody has signed in or out in another tab; answers whether that is so. */
export function joinOtherTabs(): boolean {
  if (!isOutdated()) return false;
  joined = read();
  beginAnew();
  return true;
}

/** Tells how to begin anew, each time that somebody has signed in or out in another tab. */
export function followOtherTabs(begin: () => void) {
  beginAnew = begin;
  // What belongs to it is written in the same moment, and comes a little later.
  window.addEventListener('storage', () => isOutdated() && setTimeout(joinOtherTabs, 50));
  // A tab that slept has heard nothing.
  window.addEventListener('focus', joinOtherTabs);
  document.addEventListener('visibilitychange', joinOtherTabs);
  // A page that one comes back to from another site has lost what it held: its texts may be another tab's by now.
  window.addEventListener('pageshow', ({ persisted }) => persisted && reloadApp());
}

/** A page without a secure address can't tell what other tabs do. */
export const knowsOtherTabs = Boolean(globalThis.navigator?.locks);

/**
 * Takes what only one tab may have, once no other has it. Answers how to let go of it, or nothing when `patience` ends.
 * What is to be `stolen` is taken at once, and whoever had it hears of that.
 */
export function hold(name: string, patience?: AbortSignal | 'none' | 'stolen', onStolen?: () => void) {
  return new Promise<(() => void) | undefined>((settle) => {
    if (!knowsOtherTabs) return settle(undefined);
    const options =
      typeof patience === 'string'
        ? { ifAvailable: patience === 'none', steal: patience === 'stolen' }
        : { signal: patience };
    const untilLetGo = (lock: Lock | null) =>
      new Promise<void>((letGo) => (lock ? settle(letGo) : letGo(settle(undefined))));
    // Browsers that refuse storage refuse this too.
    navigator.locks.request(name, options, untilLetGo).catch(() => {
      settle(undefined);
      onStolen?.();
    });
  });
}

/** Other tabs see only a moment later what was stored here. */
const untilSeen = 100;
/** A browser may have put a tab to sleep in the middle of its turn. */
const longestTurn = 30_000;

export async function oneTabAtATime<Value>(name: string, task: () => Promise<Value>): Promise<Value> {
  const letGo = await hold(name, AbortSignal.timeout(longestTurn));
  try {
    return await task();
  } finally {
    if (letGo) setTimeout(letGo, untilSeen);
  }
}
