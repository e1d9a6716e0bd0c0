import 'expo-sqlite/localStorage/install';

/** Data of this installation, such as flags and counters. */
export const sharedStorage = globalThis.localStorage;
/** Only browsers have a storage for each tab. */
export const tabStorage = globalThis.localStorage;
