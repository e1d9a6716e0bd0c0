import { getPathFromState, type LinkingOptions } from '@react-navigation/native';
import { registeredPages } from '../../../core/navigation/pages';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';

type State = Parameters<typeof getPathFromState>[0];

/**
 * Keeps the browser's address and its back button in step with the pages. Only pages with an address of their own show
 * it: the params of the others, a phone number say, stay out of the address bar. Links are opened by `DeepLinkHandler`.
 */
export const browserAddresses: LinkingOptions<object> = {
  prefixes: [],
  getPathFromState: pathOf,
  getStateFromPath: () => (locate(UserStore).isSignedIn ? { routes: [{ name: 'Main' }] } : undefined),
};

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
