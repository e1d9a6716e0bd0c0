import type { PageToOpen } from './pages';

/** Phones keep no history of their own. */
export const followHistory = (_leadsOn: () => boolean) => {};
export const pagesAfterReload = (): PageToOpen[] | undefined => undefined;
export const goBelowReloaded = () => false;
