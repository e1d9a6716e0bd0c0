import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Says what has just come. Other devices tell of it where it stands, as `aria-live` asks them to; iPhones don't know that. */
export function useSaidOnIphones(text: string) {
  useEffect(() => {
    if (text !== '' && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}
