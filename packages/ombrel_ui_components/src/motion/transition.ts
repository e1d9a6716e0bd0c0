import type { Curve, MovingStyle } from './MovingStyle';

/** Lets a `MovingView` glide to the next values of these parts of its style, in so many milliseconds. */
export const transition = (
  transitionProperty: MovingStyle['transitionProperty'],
  transitionDuration: number,
  transitionTimingFunction: Curve = 'ease',
): MovingStyle => ({ transitionProperty, transitionDuration, transitionTimingFunction });
