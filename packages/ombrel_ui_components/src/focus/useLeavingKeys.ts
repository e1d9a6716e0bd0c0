import { useEffect, useEffectEvent } from 'react';
import { BackHandler, Platform } from 'react-native';

/**
 * Android's back button, or Escape in the browser, for what lies over a page. `leave` answers whether there was something
 * to leave. Sheets hear the keys first.
 */
export function useLeavingKeys(leave: () => boolean) {
  const onKey = useEffectEvent(leave);
  useEffect(() => {
    if (Platform.OS !== 'web') return BackHandler.addEventListener('hardwareBackPress', () => onKey()).remove;
    const onKeyDown = (event: KeyboardEvent) => event.key === 'Escape' && onKey();
    window.addEventListener('keydown', onKeyDown);
    return () => window.removeEventListener('keydown', onKeyDown);
  }, []);
}
