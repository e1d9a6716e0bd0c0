import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** Returns false while another page covers this one, which stays mounted. Always true outside of a navigator. */
export function useIsPageFocused(): boolean {
  const navigation = useContext(NavigationContext);
  return useSyncExternalStore(
    (onChange) => {
      const unsubscribes = [
        navigation?.addListener('focus', onChange),
        navigation?.addListener('blur', onChange),
      ];
      return () => unsubscribes.forEach((unsubscribe) => unsubscribe?.());
    },
    () => navigation?.isFocused() ?? true,
  );
}
