import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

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
