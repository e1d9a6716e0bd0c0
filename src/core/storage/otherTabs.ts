import { sharedStorage } from './deviceStorage';

/** Data of the signed-in user. */
export const userStorage = sharedStorage;

// Phones have no other tabs to notify or to wait for, so every lock is free.
export const hasTabLocks = true;
export const signInAllTabs = () => {};
export const signOutAllTabs = () => {};
export const restartIfSessionChanged = () => false;
export const onSessionChangeInOtherTab = (_restart: () => void) => {};
export const withTabLock = <Value>(_name: string, task: () => Promise<Value>) => task();
