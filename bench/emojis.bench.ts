import type { Page } from '@playwright/test';
import { startBackend } from '../backend/src/server.ts';
import { enterAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Figure, median } from './tools/figures.ts';
import { longestTask } from './tools/longestTask.ts';

const runs = 5;
/** Points a second: a hand that turns a wheel without haste. */
const steady = 1000;

/** Choosing an emoji for a circle, on a processor four times slower. */
export async function measure(): Promise<Figure[]> {
  const backend = await startBackend({ webRoot });
  const [waits, held] = await visit(4, async ({ page, devTools }) => {
    await enterAs(page, backend, 'ann', `${backend.url}/c/street%20food`);
    await button(page, 'circle settings').click();
    await page.getByRole('button', { name: 'edit circle' }).click();
    // The first time brings the code.
    await openPicker(page);
    const times: number[] = [];
    for (let run = 0; run < runs; run++) {
      await page.goBack();
      times.push(await openPicker(page));
    }
    await page.waitForTimeout(1000);
    const scroll = () =>
      devTools.send('Input.synthesizeScrollGesture', {
        x: 195,
        y: 750,
        // To the flags at the end.
        yDistance: -14_000,
        speed: steady,
        gestureSourceType: 'mouse',
      });
    const longest = await longestTask(page, scroll);
    await button(page, '🇿🇼').waitFor();
    return [times, longest] as const;
  });
  await backend.close();
  return [
    { what: 'from the tap to the first emoji', value: median(waits), unit: 'ms', atMost: 200 },
    { what: 'steadily through all of them: longest frame', value: held, unit: 'ms', atMost: 50 },
  ];
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Answers how long the first emoji took to be on the screen. */
async function openPicker(page: Page): Promise<number> {
  await button(page, 'circle avatar').click();
  await page.waitForTimeout(1000);
  await page.evaluate(watchEmojis);
  await button(page, 'select an emoji').click();
  await button(page, '😃').waitFor();
  await page.waitForTimeout(1000);
  return page.evaluate(() => window.emojiAfter!);
}

declare global {
  interface Window {
    emojiAfter?: number;
  }
}

/** Runs in the page. */
function watchEmojis() {
  let since = 0;
  document.addEventListener('click', ({ timeStamp }) => (since = timeStamp), { capture: true, once: true });
  const watcher = new MutationObserver(() => {
    const isThere = [...document.querySelectorAll('[role=button]')].some((one) => one.textContent === '😃');
    if (!isThere) return;
    watcher.disconnect();
    requestAnimationFrame(() => setTimeout(() => (window.emojiAfter = performance.now() - since)));
  });
  watcher.observe(document, { subtree: true, childList: true });
}
