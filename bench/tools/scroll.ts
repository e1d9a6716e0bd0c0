import type { CDPSession } from '@playwright/test';

/** Scrolls down with the mouse wheel. `speed` is in points per second. */
export const scroll = (devTools: CDPSession, speed: number, seconds: number, y = 600) =>
  devTools.send('Input.synthesizeScrollGesture', {
    x: 195,
    y,
    yDistance: -speed * seconds,
    speed,
    gestureSourceType: 'mouse',
  });
