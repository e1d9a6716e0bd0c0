import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

/** For the first page of a tab: calls when the tab is tapped while this page is in front. */
export function useTabTappedAgain(onTap: () => void) {
  const navigation = useContext(NavigationContext);
  const tapped = useEffectEvent(() => {
    if (navigation?.isFocused()) onTap();
  });
  useEffect(() => navigation?.getParent()?.addListener('tabPress' as never, () => tapped()), [navigation]);
}
