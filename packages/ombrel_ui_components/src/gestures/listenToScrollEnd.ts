import type { ScrollViewInstance } from 'react-native';

/** Answers whether the end of each scroll will be told. Phones tell of each step in time. */
export const listenToScrollEnd = (_view: ScrollViewInstance, _onEnd: () => void) => false;
