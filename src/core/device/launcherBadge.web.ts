import type { LauncherBadge } from './launcherBadge';

/** A page has no icon to write on. */
export const launcherBadge: LauncherBadge = { async show() {}, async clear() {} };
