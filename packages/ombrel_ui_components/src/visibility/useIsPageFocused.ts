import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** Returns false while another page covers this one, which stays mounted. Always true outside of a navigator. */
export function useIsPageFocused(): boolean {
  const navigation = useContext(NavigationContext);
  return useSyncExternalStore(
    (onChange) => {
      const subscriptions: (() => void)[] = [];
      // A tab gets no event if another tab is selected while the page around them is covered, but that page does.
      for (let page = navigation; page; page = page.getParent())
        subscriptions.push(page.addListener('focus', onChange), page.addListener('blur', onChange));
      return () => subscriptions.forEach((unsubscribe) => unsubscribe());
    },
    () => navigation?.isFocused() ?? true,
  );
}
