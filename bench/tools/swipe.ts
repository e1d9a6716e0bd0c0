import type { CDPSession } from '@playwright/test';

/** Swipes up by about half of the screen. */
export async function swipe(devTools: CDPSession) {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 195, y }] });
  await touch('touchStart', 700);
  for (let y = 660; y >= 260; y -= 40) await touch('touchMove', y);
  await touch('touchEnd');
}
