import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** Goes back from this page; nothing on the first page of its navigator. */
export function useStepBack(): (() => void) | undefined {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const { type, routes } = navigation?.getState() ?? { type: 'none', routes: [] };
  const first = type !== 'stack' || routes[0]?.key === route?.key;
  return navigation && !first ? () => navigation.goBack() : undefined;
}

/** Pages under the one in front stay mounted. Outside of any navigator a view is always in front. */
export function useIsInFront(): boolean {
  const navigation = useContext(NavigationContext);
  return useSyncExternalStore(
    (changed) => {
      const ends = [navigation?.addListener('focus', changed), navigation?.addListener('blur', changed)];
      return () => ends.forEach((end) => end?.());
    },
    () => navigation?.isFocused() ?? true,
  );
}
