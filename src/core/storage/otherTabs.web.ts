import { reloadApp } from '../device/reloadApp';
import { logError } from '../logging/logger';
import { sharedStorage } from './deviceStorage';

/** Its value changes with each sign-in and sign-out. */
const storageKey = 'session';
const readSessionId = () => sharedStorage.getItem(storageKey);
let joinedSessionId = readSessionId();

/** True if a user has signed in or out in another tab, and this tab hasn't restarted the app yet. */
const isOutdated = () => readSessionId() !== joinedSessionId;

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

function notifyOtherTabs() {
  try {
    joinedSessionId = Math.random().toString(36).slice(2);
    sharedStorage.setItem(storageKey, joinedSessionId);
  } catch (error) {
    // The storage is full. Removing the key notifies the other tabs as well.
    sharedStorage.removeItem(storageKey);
    joinedSessionId = readSessionId();
    logError(error, 'notifying the other tabs');
  }
}

/** Makes the other tabs restart as the new user. Call it before storing the user's tokens. */
export const signInAllTabs = notifyOtherTabs;

/** Signs the other tabs out too, unless a user has just signed in there. Call it before removing the tokens. */
export function signOutAllTabs() {
  if (!isOutdated()) notifyOtherTabs();
}

let restartApp = () => {};

/** Restarts the app in this tab if a user has signed in or out in another one. Returns true if so. */
export function restartIfSessionChanged(): boolean {
  if (!isOutdated()) return false;
  joinedSessionId = readSessionId();
  restartApp();
  return true;
}

/** Calls `restart` after each sign-in and sign-out in another tab. */
export function onSessionChangeInOtherTab(restart: () => void) {
  restartApp = restart;
  // The tokens are stored right after the key, and arrive here a little later.
  window.addEventListener('storage', () => isOutdated() && setTimeout(restartIfSessionChanged, 50));
  // A suspended tab misses the event.
  window.addEventListener('focus', restartIfSessionChanged);
  document.addEventListener('visibilitychange', restartIfSessionChanged);
  // A page restored from the back/forward cache has lost its locks: another tab may have adopted its drafts.
  window.addEventListener('pageshow', ({ persisted }) => persisted && reloadApp());
}
