import { useEffect, useEffectEvent } from 'react';
import { BackHandler, Platform } from 'react-native';

/** Browsers call every listener; Android asks the last one first, as it should be. */
const listeners: unknown[] = [];

/** Android's back button, or Escape in the browser, closes what lies over a page: what was opened last. */
export function useLeavingKeys(isOpen: boolean, leave: () => void) {
  const onKey = useEffectEvent(leave);
  useEffect(() => {
    if (!isOpen) return undefined;
    if (Platform.OS !== 'web') {
      const onBack = () => {
        onKey();
        return true;
      };
      return BackHandler.addEventListener('hardwareBackPress', onBack).remove;
    }
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || listeners.at(-1) !== onKeyDown) return;
      event.preventDefault();
      onKey();
    };
    listeners.push(onKeyDown);
    window.addEventListener('keydown', onKeyDown);
    return () => {
      listeners.splice(listeners.indexOf(onKeyDown), 1);
      window.removeEventListener('keydown', onKeyDown);
    };
  }, [isOpen]);
}
