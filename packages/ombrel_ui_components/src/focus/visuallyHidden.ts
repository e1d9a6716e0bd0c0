import type { ViewStyle } from 'react-native';

/** For words that only screen readers tell, since a look at the page says the same. */
export const visuallyHidden = {
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  pointerEvents: 'none',
} as const satisfies ViewStyle;
