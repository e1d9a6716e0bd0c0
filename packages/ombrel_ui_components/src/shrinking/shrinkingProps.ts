import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

/** Each pair contains the values in the expanded and in the collapsed header. */
export type ShrinkingViewProps = {
  /** Values below 0 are invisible too. */
  opacity?: readonly [number, number];
  x?: readonly [number, number];
  y?: readonly [number, number];
  /** How far the header has shrunk, from 0 to 1, when the change is complete. */
  until?: number;
  style?: ViewStyle;
  children?: ReactNode;
};
