import type { Curve, MovingStyle } from './MovingStyle';

/** Style for a `MovingView` that animates changes of these properties. The duration is in milliseconds. */
export const transition = (
  transitionProperty: MovingStyle['transitionProperty'],
  transitionDuration: number,
  transitionTimingFunction: Curve = 'ease',
): MovingStyle => ({ transitionProperty, transitionDuration, transitionTimingFunction });
