import type { CrashReporting } from './crashReporting';

/** Crashes are reported from phones only. */
export const crashReporting: CrashReporting = { record() {}, identify() {} };
