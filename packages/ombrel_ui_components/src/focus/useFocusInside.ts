import { useLayoutEffect, type RefObject } from 'react';
import { AccessibilityInfo, Keyboard, type HostInstance } from 'react-native';

/** Leads a phone's screen reader into what came up in front. The keyboard would cover it, so it goes. */
export function useFocusInside(panel: RefObject<unknown>, isInFront: boolean) {
  useLayoutEffect(() => {
    if (!isInFront) return;
    Keyboard.dismiss();
    if (panel.current) AccessibilityInfo.sendAccessibilityEvent(panel.current as HostInstance, 'focus');
  }, [panel, isInFront]);
}
