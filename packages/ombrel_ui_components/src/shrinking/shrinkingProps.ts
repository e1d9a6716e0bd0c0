import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

/** Each pair is for the whole header and for what stays of it. */
export type ShrinkingViewProps = {
  /** Below 0 it can't be seen either. */
  opacity?: readonly [number, number];
  x?: readonly [number, number];
  y?: readonly [number, number];
  /** The part of the way after which it changes no more. */
  until?: number;
  style?: ViewStyle;
  children?: ReactNode;
};
