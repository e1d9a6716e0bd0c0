import type { CDPSession } from '@playwright/test';

/** Turns a wheel over a list for so many seconds, at this many points a second. */
export const scroll = (devTools: CDPSession, speed: number, seconds: number) =>
  devTools.send('Input.synthesizeScrollGesture', {
    x: 195,
    y: 600,
    yDistance: -speed * seconds,
    speed,
    gestureSourceType: 'mouse',
  });
