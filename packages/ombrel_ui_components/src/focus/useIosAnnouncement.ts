import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Announces a new text to screen readers on iPhones. Other platforms support `aria-live` on the text's own view. */
export function useIosAnnouncement(text: string) {
  useEffect(() => {
    if (text !== '' && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}
