import { sharedStorage } from './deviceStorage';

/** Data of the signed-in user. */
export const userStorage = sharedStorage;

// Only browsers run the app several times at once.
export const knowsOtherTabs = true;
export const signInAllTabs = () => {};
export const signOutAllTabs = () => {};
export const joinOtherTabs = () => false;
export const followOtherTabs = (_begin: () => void) => {};
export const oneTabAtATime = <Value>(_name: string, task: () => Promise<Value>) => task();
