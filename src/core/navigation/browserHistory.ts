import type { PageToOpen } from './pages';

/** Phones have no browser history. */
export const patchBrowserHistory = (_leadsOn: () => boolean, _frontPage: () => string | undefined) => {};
export const pagesAfterReload = (): PageToOpen[] | undefined => undefined;
export const goBelowReloaded = () => false;
