import { sharedStorage } from './deviceStorage';

/** Data of the signed-in user. */
export const userStorage = sharedStorage;

// Phones have no other tabs to notify.
export const signInAllTabs = () => {};
export const signOutAllTabs = () => {};
export const restartIfSessionChanged = () => false;
export const onSessionChangeInOtherTab = (_restart: () => void) => {};
