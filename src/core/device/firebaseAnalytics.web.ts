import type { FirebaseAnalytics } from './firebaseAnalytics';

/** These events come from phones only. */
export const firebaseAnalytics: FirebaseAnalytics = { log() {}, identify() {} };
