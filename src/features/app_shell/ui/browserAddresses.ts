import { getPathFromState, type LinkingOptions } from '@react-navigation/native';
import { pageAt } from '../../../core/navigation/linkTargets';
import {
  isMainPageOpen,
  isStarting,
  lowestPageBelow,
  navigationRef,
} from '../../../core/navigation/navigation';
import { registeredPages } from '../../../core/navigation/pages';

type State = Parameters<typeof getPathFromState>[0];

/**
 * Keeps the browser's address and its back button in step with the pages. Only pages with an address of their own show
 * it: the params of the others, a phone number say, stay out of the address bar. Links are opened by `DeepLinkHandler`.
 */
export const browserAddresses: LinkingOptions<object> = {
  prefixes: [],
  getPathFromState: (state) => (isStarting(state) ? addressNow() : pathOf(state)),
  getStateFromPath: pagesAt,
};

/** As it was loaded, and may be once more before the first page stands. With two slashes in front it would be another site's. */
const addressNow = () => location.pathname.replace(/^\/+/, '/') + location.search;

/** The browser leads back to a step from before a reload. On the way in there is no page for it. */
function pagesAt(path: string) {
  if (!navigationRef.isReady()) return undefined;
  return lowestPageBelow(isMainPageOpen() ? pageAt(path) : undefined);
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
