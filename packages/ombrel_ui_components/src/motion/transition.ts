import type { Curve, AnimatedViewStyle } from './AnimatedViewStyle';

/** Style for an `AnimatedView` that animates changes of these properties. The duration is in milliseconds. */
export const transition = (
  transitionProperty: AnimatedViewStyle['transitionProperty'],
  transitionDuration: number,
  transitionTimingFunction: Curve = 'ease',
): AnimatedViewStyle => ({ transitionProperty, transitionDuration, transitionTimingFunction });
