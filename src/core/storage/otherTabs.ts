import { sharedStorage } from './deviceStorage';

/** What belongs to whoever is signed in. */
export const userStorage = sharedStorage;

// Only browsers run the app several times at once.
export const knowsOtherTabs = true;
export const signInAllTabs = () => {};
export const signOutAllTabs = () => {};
export const joinOtherTabs = () => false;
export const followOtherTabs = (_begin: () => void) => {};
export const oneTabAtATime = <Value>(_name: string, task: () => Promise<Value>) => task();
