import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** Returns false while another page covers this one, which stays mounted. Always true outside of a navigator. */
export function useIsPageFocused(): boolean {
  const navigation = useContext(NavigationContext);
  return useSyncExternalStore(
    (changed) => {
      const ends = [navigation?.addListener('focus', changed), navigation?.addListener('blur', changed)];
      return () => ends.forEach((end) => end?.());
    },
    () => navigation?.isFocused() ?? true,
  );
}
