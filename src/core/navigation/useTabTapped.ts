import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { ObservableStore } from '../state/ObservableStore';

const taps = new ObservableStore({ tab: '', count: 0 });

/** To be called with each tap on a tab, whichever page its bar stands on, before that leads anywhere. */
export const noteTabTap = (tab: string) => taps.publish({ tab, count: taps.value.count + 1 });

/** For the first page of a tab: calls when the tab is tapped, and tells whether this page was in front already. */
export function useTabTapped(tab: string, onTap: (wasInFront: boolean) => void) {
  const navigation = useContext(NavigationContext);
  const tapped = useEffectEvent(() => onTap(navigation?.isFocused() ?? false));
  useEffect(() => taps.subscribe((tap) => tap.tab === tab && tapped()), [tab]);
}
