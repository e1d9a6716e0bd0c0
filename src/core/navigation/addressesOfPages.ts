import type { NavigationState, PartialState } from '@react-navigation/native';
import { registeredPages } from './pages';

type State = NavigationState | PartialState<NavigationState>;

/** Returns the front page and all pages that the back button leads to, the front page last. */
export function openPagesOf({ type, routes, index = routes.length - 1 }: State): State['routes'][number][] {
  // The back button leads from each tab to the first one.
  const openRoutes = routes.filter((_, i) => i === index || (type === 'tab' ? i === 0 : i < index));
  return openRoutes.flatMap((route) => (route.state ? openPagesOf(route.state) : [route]));
}

/**
 * Returns the addresses of the same pages. Pages without a path have "/", so that their params, such as a phone number,
 * stay out of the address bar.
 */
export const addressesOfPages = (state: State) =>
  openPagesOf(state).map(
    ({ name, params }) =>
      registeredPages()
        .get(name)
        ?.path?.(params ?? {}) ?? '/',
  );
