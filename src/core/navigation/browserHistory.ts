import type { PageToOpen } from './pages';

/** Phones have no browser history. */
export const updateBrowserHistory = () => {};
export const pagesAfterReload = (): PageToOpen[] | undefined => undefined;
