import type { TextStyle } from 'react-native';

/** Centers a text. Browsers also balance the length of its lines, so that the last one isn't a single word. */
export const centeredText = { textAlign: 'center', textWrap: 'balance' } as TextStyle;
