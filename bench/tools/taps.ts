import type { Locator } from '@playwright/test';

declare global {
  interface Window {
    taps: {
      /** When the last tap was, until it shows. */
      since?: number;
      times: number[];
    };
  }
}

/** Taps a switch some times; answers how long each tap took until the changed switch was on the screen. */
export async function timeTaps(button: Locator, count: number): Promise<readonly number[]> {
  const page = button.page();
  await page.evaluate(watchTaps);
  for (let tap = 0; tap < count; tap++) {
    await button.click();
    await page.waitForTimeout(500);
  }
  const times = await page.evaluate(() => window.taps.times);
  if (times.length < count) throw new Error('A tap has changed nothing');
  return times;
}

/** Runs in the page. */
function watchTaps() {
  const taps: Window['taps'] = Object.assign((window.taps ??= { times: [] }), { times: [] });
  document.addEventListener('click', ({ timeStamp }) => (taps.since = timeStamp), true);
  new MutationObserver(() => {
    const { since } = taps;
    if (since === undefined) return;
    taps.since = undefined;
    // The frame that shows it ends after this callback.
    requestAnimationFrame(() => setTimeout(() => taps.times.push(performance.now() - since)));
  }).observe(document, { subtree: true, attributeFilter: ['aria-checked'] });
}
