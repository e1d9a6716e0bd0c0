import type { LauncherBadge } from './launcherBadge';

/** Web pages have no badge. */
export const launcherBadge: LauncherBadge = { async show() {}, async clear() {} };
