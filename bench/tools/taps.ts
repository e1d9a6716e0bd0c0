import type { Locator } from '@playwright/test';

declare global {
  interface Window {
    taps: {
      /** The time of the last tap. Undefined once its effect is painted. */
      tappedAt?: number;
      times: number[];
    };
  }
}

/** Taps a switch `count` times. Returns how many milliseconds each tap took until the changed switch was painted. */
export async function timeTaps(button: Locator, count: number): Promise<readonly number[]> {
  const page = button.page();
  await page.evaluate(watchTaps);
  for (let tap = 0; tap < count; tap++) {
    await button.click();
    await page.waitForTimeout(500);
  }
  const times = await page.evaluate(() => window.taps.times);
  if (times.length < count) throw new Error('A tap did not change the switch');
  return times;
}

/** Runs in the page. */
function watchTaps() {
  const taps: Window['taps'] = Object.assign((window.taps ??= { times: [] }), { times: [] });
  document.addEventListener('click', ({ timeStamp }) => (taps.tappedAt = timeStamp), true);
  new MutationObserver(() => {
    const { tappedAt } = taps;
    if (tappedAt === undefined) return;
    taps.tappedAt = undefined;
    // The browser paints the switch after this callback.
    requestAnimationFrame(() => setTimeout(() => taps.times.push(performance.now() - tappedAt)));
  }).observe(document, { subtree: true, attributeFilter: ['aria-checked'] });
}
