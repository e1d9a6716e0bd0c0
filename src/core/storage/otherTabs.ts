import { sharedStorage } from './deviceStorage';

/** Data of the signed-in user. */
export const userStorage = sharedStorage;

// Phones have no other tabs to notify or to wait for.
export const knowsOtherTabs = true;
export const signInAllTabs = () => {};
export const signOutAllTabs = () => {};
export const joinOtherTabs = () => false;
export const followOtherTabs = (_begin: () => void) => {};
export const oneTabAtATime = <Value>(_name: string, task: () => Promise<Value>) => task();
