import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { ObservableStore } from '../state/ObservableStore';

const taps = new ObservableStore({ tab: '', count: 0 });

/** Notifies `useTabTapped`. Call this for each tap on the tab bar, before navigating. */
export const reportTabTap = (tab: string) => taps.publish({ tab, count: taps.value.count + 1 });

/** For the first page of a tab: calls `onTap` when the tab is tapped. `wasInFront` is true if this page was in front. */
export function useTabTapped(tab: string, onTap: (wasInFront: boolean) => void) {
  const navigation = useContext(NavigationContext);
  const handleTap = useEffectEvent(() => onTap(navigation?.isFocused() ?? false));
  useEffect(() => taps.subscribe((tap) => tap.tab === tab && handleTap()), [tab]);
}
