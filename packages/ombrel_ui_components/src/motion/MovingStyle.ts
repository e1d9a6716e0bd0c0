import type { ViewStyle } from 'react-native';

/** Phones know only these by their names. */
export type Curve = 'linear' | 'ease' | 'ease-in' | 'ease-out' | 'ease-in-out' | 'step-end';

/** What a `MovingView` can be told: as much as phones and browsers both understand. */
export type MovingStyle = ViewStyle & {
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
