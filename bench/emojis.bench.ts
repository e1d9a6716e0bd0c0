import type { Page } from '@playwright/test';
import { startBackend } from '../backend/src/server.ts';
import { button, openAppAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { longestTask } from './tools/longestTask.ts';
import { timeTap, watchPainted } from './tools/painted.ts';
import { scroll } from './tools/scroll.ts';

const runs = 5;
/** Scroll speed of a slowly turned mouse wheel, in points per second. */
const scrollSpeed = 1000;
/** Seconds of scrolling until the last emojis, the flags, are visible. */
const secondsToFlags = 14;

/** Measures choosing an emoji for a circle, on a processor four times slower. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  const [waits, scrollingTask] = await visit(4, async ({ page, devTools }) => {
    await page.addInitScript(watchPainted);
    await openAppAs(page, backend, 'ann', `${backend.url}/c/street%20food`);
    await button(page, 'circle settings').click();
    await page.getByRole('button', { name: 'edit circle' }).click();
    // The first time also loads the picker's code.
    await timePickerOpening(page);
    const times: number[] = [];
    for (let run = 0; run < runs; run++) {
      await page.goBack();
      times.push(await timePickerOpening(page));
    }
    await page.waitForTimeout(1000);
    const longest = await longestTask(page, () => scroll(devTools, scrollSpeed, secondsToFlags, 750));
    await button(page, '🇿🇼').waitFor();
    return [times, longest] as const;
  });
  await backend.close();
  return [
    { what: 'from the tap to the first emoji', value: median(waits), unit: 'ms', atMost: 200 },
    {
      what: 'scrolling steadily through all emojis: longest task',
      value: scrollingTask,
      unit: 'ms',
      atMost: 50,
    },
  ];
}

/** Returns the time from the tap to the first emoji. */
async function timePickerOpening(page: Page): Promise<number> {
  await button(page, 'circle avatar').click();
  await page.waitForTimeout(1000);
  const time = await timeTap(button(page, 'select an emoji'), '[role=button]', '😃');
  await page.waitForTimeout(1000);
  return time;
}
