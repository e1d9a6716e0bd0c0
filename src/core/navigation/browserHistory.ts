import type { PageToOpen } from './pages';

/** Phones have no browser history. */
export const patchBrowserHistory = (
  _isMainPageOpen: () => boolean,
  _frontPageKeys: () => readonly (string | undefined)[],
) => {};
export const pagesAfterReload = (): PageToOpen[] | undefined => undefined;
export const leaveReloadedPage = () => false;
