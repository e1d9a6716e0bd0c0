import { useEffect, useEffectEvent } from 'react';
import { BackHandler, Platform } from 'react-native';

/** How to close what lies over the page in a browser, the last opened at the end. Android keeps such a list by itself. */
const closings: (() => void)[] = [];

/** Closes what was opened last; answers whether there was something. */
export function closeFront(): boolean {
  const close = closings.at(-1);
  close?.();
  return close !== undefined;
}

globalThis.addEventListener?.(
  'keydown',
  (event) => {
    // Whoever writes Japanese takes back with it what they are choosing.
    if (event.key === 'Escape' && !event.isComposing && closeFront()) event.preventDefault();
  },
  // On its way down: text fields keep their keys to themselves.
  { capture: true },
);

/** Lets Android's back button, or Escape in the browser, close what lies over a page. */
export function useLeavingKeys(isOpen: boolean, leave: () => void) {
  const onKey = useEffectEvent(leave);
  useEffect(() => {
    if (!isOpen) return undefined;
    const close = () => {
      onKey();
      return true;
    };
    if (Platform.OS !== 'web') return BackHandler.addEventListener('hardwareBackPress', close).remove;
    closings.push(close);
    return () => void closings.splice(closings.indexOf(close), 1);
  }, [isOpen]);
}
