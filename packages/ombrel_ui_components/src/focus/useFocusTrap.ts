import { useLayoutEffect, type RefObject } from 'react';
import { AccessibilityInfo, Keyboard, type HostInstance } from 'react-native';

/** Moves a phone's screen reader into a panel that opens in front, and closes the keyboard, which would cover it. */
export function useFocusTrap(panel: RefObject<unknown>, isInFront: boolean) {
  useLayoutEffect(() => {
    if (!isInFront) return;
    Keyboard.dismiss();
    if (panel.current) AccessibilityInfo.sendAccessibilityEvent(panel.current as HostInstance, 'focus');
  }, [panel, isInFront]);
}
