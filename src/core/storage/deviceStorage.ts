import 'expo-sqlite/localStorage/install';

/** What belongs to the installation: flags, counters. */
export const sharedStorage = globalThis.localStorage;
/** Only browsers have tabs. */
export const tabStorage = globalThis.localStorage;
