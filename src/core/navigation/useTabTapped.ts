import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

/** For the first page of a tab: calls when the tab is tapped, and tells whether this page was in front already. */
export function useTabTapped(onTap: (wasInFront: boolean) => void) {
  const navigation = useContext(NavigationContext);
  const tapped = useEffectEvent(() => onTap(navigation?.isFocused() ?? false));
  useEffect(() => navigation?.getParent()?.addListener('tabPress' as never, () => tapped()), [navigation]);
}
