import { useEffect, useEffectEvent } from 'react';
import { BackHandler, Platform } from 'react-native';

/** Android's back button, or Escape in the browser, closes what lies over a page. Sheets hear the keys first. */
export function useLeavingKeys(isOpen: boolean, leave: () => void) {
  const onKey = useEffectEvent(leave);
  useEffect(() => {
    if (!isOpen) return undefined;
    if (Platform.OS !== 'web') {
      const onBack = () => {
        onKey();
        return true;
      };
      // Android asks the last listener first, so listening begins only when something is open.
      return BackHandler.addEventListener('hardwareBackPress', onBack).remove;
    }
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      event.preventDefault();
      onKey();
    };
    window.addEventListener('keydown', onKeyDown);
    return () => window.removeEventListener('keydown', onKeyDown);
  }, [isOpen]);
}
