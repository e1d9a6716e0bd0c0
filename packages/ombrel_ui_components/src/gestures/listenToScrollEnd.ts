import type { ScrollViewInstance } from 'react-native';

/**
 * Calls `onEnd` with the offset at which each scroll ends. Returns false if that isn't supported. Phones don't
 * need it: their scroll events arrive without delay, so a pause between them shows the end.
 */
export const listenToScrollEnd = (_view: ScrollViewInstance, _onEnd: (y: number) => void) => false;
