import type { ViewStyle } from 'react-native';

/** The timing functions that phones support by name. */
export type Curve = 'linear' | 'ease' | 'ease-in' | 'ease-out' | 'ease-in-out' | 'step-end';

/** The style of an `AnimatedView`, with the animation properties that both phones and browsers support. */
export type AnimatedViewStyle = ViewStyle & {
  animationName?: Record<string, ViewStyle>;
  animationDuration?: number;
  animationTimingFunction?: Curve;
  animationIterationCount?: number | 'infinite';
  animationDirection?: 'alternate';
  animationFillMode?: 'forwards';
  transitionProperty?: keyof ViewStyle | (keyof ViewStyle)[];
  transitionDuration?: number;
  transitionTimingFunction?: Curve;
};
