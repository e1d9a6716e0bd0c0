import type { TextStyle } from 'react-native';

/** In the middle. Browsers make the lines about as long as each other, so that no word is left alone. */
export const centredText = { textAlign: 'center', textWrap: 'balance' } as TextStyle;
