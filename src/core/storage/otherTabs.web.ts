import { reloadApp } from '../device/reloadApp';
import { logError } from '../logging/logger';
import { sharedStorage } from './deviceStorage';

/** The value changes with each sign-in and sign-out. */
const key = 'session';
const read = () => sharedStorage.getItem(key);
let joined = read();

/** True if a user has signed in or out in another tab, and this tab hasn't restarted the app yet. */
const isOutdated = () => read() !== joined;

/**
 * Data of the signed-in user, shared by all tabs. In an outdated tab it reads as empty and ignores changes, so that one
 * user's tokens are never sent with another user's data.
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
    // The storage is full. Removing the key notifies the other tabs as well.
    sharedStorage.removeItem(key);
    joined = read();
    logError(error, 'notifying the other tabs');
  }
}

/** Makes the other tabs restart as the new user. Call it before storing the user's tokens. */
export const signInAllTabs = tellOtherTabs;

/** Signs the other tabs out too, unless a user has just signed in there. Call it before removing the tokens. */
export function signOutAllTabs() {
  if (!isOutdated()) tellOtherTabs();
}

let beginAnew = () => {};

/** Restarts the app in this tab if a user has signed in or out in another one. Returns true if so. */
export function restartIfSessionChanged(): boolean {
  if (!isOutdated()) return false;
  joined = read();
  beginAnew();
  return true;
}

/** Calls `begin` after each sign-in and sign-out in another tab. */
export function onSessionChangeInOtherTab(begin: () => void) {
  beginAnew = begin;
  // The tokens are stored right after the key, and arrive here a little later.
  window.addEventListener('storage', () => isOutdated() && setTimeout(restartIfSessionChanged, 50));
  // A suspended tab misses the event.
  window.addEventListener('focus', restartIfSessionChanged);
  document.addEventListener('visibilitychange', restartIfSessionChanged);
  // A page restored from the back/forward cache has lost its locks: another tab may have adopted its drafts.
  window.addEventListener('pageshow', ({ persisted }) => persisted && reloadApp());
}

/** False on pages without HTTPS, where browsers offer no locks between tabs. */
export const hasTabLocks = Boolean(globalThis.navigator?.locks);

/**
 * Waits for a lock that only one tab can hold. Returns a function that releases it, or undefined if `patience` ends.
 * 'none' doesn't wait. 'stolen' takes the lock at once, and calls `onStolen` in the tab that held it.
 */
export function acquireTabLock(
  name: string,
  patience?: AbortSignal | 'none' | 'stolen',
  onStolen?: () => void,
) {
  return new Promise<(() => void) | undefined>((settle) => {
    if (!hasTabLocks) return settle(undefined);
    const options =
      typeof patience === 'string'
        ? { ifAvailable: patience === 'none', steal: patience === 'stolen' }
        : { signal: patience };
    const untilLetGo = (lock: Lock | null) =>
      new Promise<void>((letGo) => (lock ? settle(letGo) : letGo(settle(undefined))));
    // Timed out, stolen, or refused by a browser that blocks storage.
    navigator.locks.request(name, options, untilLetGo).catch(() => {
      settle(undefined);
      onStolen?.();
    });
  });
}

/** Keeps the lock a moment longer, until other tabs see what was stored. */
const untilSeen = 100;
/** The longest wait for another tab, which the browser may have suspended. */
const longestTurn = 30_000;

export async function withTabLock<Value>(name: string, task: () => Promise<Value>): Promise<Value> {
  const letGo = await acquireTabLock(name, AbortSignal.timeout(longestTurn));
  try {
    return await task();
  } finally {
    if (letGo) setTimeout(letGo, untilSeen);
  }
}
