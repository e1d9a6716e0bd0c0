import { useEffect, useEffectEvent } from 'react';
import { BackHandler, Platform } from 'react-native';
import { useIsPageFocused } from '../visibility/useIsPageFocused';

/** Functions that close the open overlays in browsers, the latest last. Android keeps such a list itself. */
const closeFunctions: (() => void)[] = [];
let reportChange = () => {};

export const hasOpenOverlay = () => closeFunctions.length > 0;

/** Sets the function that is called in browsers after an overlay has opened or closed. */
export const onOverlayChange = (listener: () => void) => void (reportChange = listener);

/** Closes the overlay that was opened last. Returns false if none is open. */
export function closeTopOverlay(): boolean {
  const close = closeFunctions.at(-1);
  close?.();
  return close !== undefined;
}

globalThis.addEventListener?.(
  'keydown',
  (event) => {
    // While Japanese text is being composed, Escape cancels the suggested characters.
    if (event.key === 'Escape' && !event.isComposing && closeTopOverlay()) event.preventDefault();
  },
  // In the capture phase, because text fields stop the propagation of their key events.
  { capture: true },
);

/** Lets the back button, or Escape in browsers, close an overlay or panel while its page is in front. */
export function useCloseOnBack(isOpen: boolean, onClose: () => void) {
  const closeOverlay = useEffectEvent(onClose);
  const isOnTop = useIsPageFocused() && isOpen;
  useEffect(() => {
    if (!isOnTop) return undefined;
    const close = () => {
      closeOverlay();
      return true;
    };
    if (Platform.OS !== 'web') return BackHandler.addEventListener('hardwareBackPress', close).remove;
    closeFunctions.push(close);
    reportChange();
    return () => {
      closeFunctions.splice(closeFunctions.indexOf(close), 1);
      reportChange();
    };
  }, [isOnTop]);
}
