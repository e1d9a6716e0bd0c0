import type { ScrollViewInstance } from 'react-native';

/** Tells where each scroll ends, and answers whether it can. Phones tell of each step in time. */
export const listenToScrollEnd = (_view: ScrollViewInstance, _onEnd: (y: number) => void) => false;
