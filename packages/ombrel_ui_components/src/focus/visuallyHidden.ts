import type { ViewStyle } from 'react-native';

/** For text that only screen readers need, because the page already shows the same visually. */
export const visuallyHidden = {
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  pointerEvents: 'none',
} as const satisfies ViewStyle;
