import type { ScrollViewInstance } from 'react-native';

/**
 * Calls `onEnd` with the offset at which each scroll ends. Returns false if that isn't supported, as on phones, where
 * the scroll events themselves arrive in time.
 */
export const listenToScrollEnd = (_view: ScrollViewInstance, _onEnd: (y: number) => void) => false;
