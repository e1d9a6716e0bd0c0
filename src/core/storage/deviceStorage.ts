import 'expo-sqlite/localStorage/install';

/** What belongs to the installation: flags, counters. */
export const sharedStorage = globalThis.localStorage;
/** What belongs to the person who is signed in. */
export const personalStorage = globalThis.localStorage;
