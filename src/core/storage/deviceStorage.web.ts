/** What belongs to the installation: flags, counters. */
export const sharedStorage = globalThis.localStorage;
/** What belongs to the person who is signed in: of one tab, so that two tabs can be two people. */
export const personalStorage = globalThis.sessionStorage;
