import type { CDPSession } from '@playwright/test';

/** Turns a wheel over a list for so many seconds, at this many points a second. */
export const scroll = (devTools: CDPSession, speed: number, seconds: number, y = 600) =>
  devTools.send('Input.synthesizeScrollGesture', {
    x: 195,
    y,
    yDistance: -speed * seconds,
    speed,
    gestureSourceType: 'mouse',
  });
