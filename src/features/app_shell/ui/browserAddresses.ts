import { getPathFromState, type LinkingOptions } from '@react-navigation/native';
import { pageOfPath } from '../../../core/navigation/linkTargets';
import {
  isMainPageOpen,
  isStarting,
  createStateWithLowestPage,
  navigationRef,
} from '../../../core/navigation/navigation';
import { registeredPages } from '../../../core/navigation/pages';

type State = Parameters<typeof getPathFromState>[0];

/**
 * Keeps the browser's address and back button in sync with the pages. Pages without a path show "/", so that their
 * params, such as a phone number, stay out of the address bar. `DeepLinkHandler` opens links.
 */
export const browserAddresses: LinkingOptions<object> = {
  prefixes: [],
  getPathFromState: (state) => (isStarting(state) ? currentAddress() : pathOf(state)),
  getStateFromPath: pagesAt,
};

/** The loaded address stays until the first page is open: the user may reload again. "//" would mean another site. */
const currentAddress = () => location.pathname.replace(/^\/+/, '/') + location.search;

/** Returns the pages for a history entry from before a reload. While no user is signed in, that is the landing page. */
function pagesAt(path: string) {
  if (!navigationRef.isReady()) return undefined;
  return createStateWithLowestPage(isMainPageOpen() ? pageOfPath(path) : undefined);
}

function pathOf(state: State): string {
  const route = state.routes[state.index ?? state.routes.length - 1];
  if (!route) return '/';
  if (route.state) return pathOf(route.state);
  return (
    registeredPages()
      .get(route.name)
      ?.path?.(route.params ?? {}) ?? '/'
  );
}
