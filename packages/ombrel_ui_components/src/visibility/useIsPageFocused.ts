import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** Returns false while another page covers this one, which stays mounted. Always true outside of a navigator. */
export function useIsPageFocused(): boolean {
  const navigation = useContext(NavigationContext);
  return useSyncExternalStore(
    (onChange) => {
      const subscriptions = [
        navigation?.addListener('focus', onChange),
        navigation?.addListener('blur', onChange),
      ];
      return () => subscriptions.forEach((unsubscribe) => unsubscribe?.());
    },
    () => navigation?.isFocused() ?? true,
  );
}
