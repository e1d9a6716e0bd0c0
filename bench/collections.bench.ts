import { startBackend } from '../backend/src/server.ts';
import { openAppAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { longestTask } from './tools/longestTask.ts';
import { scroll } from './tools/scroll.ts';

const runs = 3;
/**
 * `speed` is in points per second, ten notches of a mouse wheel. A browser trace covers only about ten seconds, so the
 * list is scrolled in several parts.
 */
const [speed, seconds, parts] = [1000, 10, 3];

/** Measures scrolling through a collection of 1,000 posts of every kind, on a processor four times slower. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  const longest: number[] = [];
  for (let i = 0; i < runs; i++)
    longest.push(
      await visit(4, async ({ page, devTools }) => {
        await openAppAs(page, backend, 'ann', backend.url);
        await page.getByRole('button', { name: '@ann' }).click();
        await page.getByRole('tab', { name: 'Favorites' }).click();
        await page.getByRole('button', { name: 'everything, please' }).click();
        await page.getByRole('button', { name: 'Post, ' }).first().waitFor();
        await page.waitForTimeout(3000);
        const tasks: number[] = [];
        for (let part = 0; part < parts; part++)
          tasks.push(await longestTask(page, () => scroll(devTools, speed, seconds)));
        return Math.max(...tasks);
      }),
    );
  await backend.close();
  return [
    {
      what: 'scrolling steadily through 1,000 posts: longest task',
      value: median(longest),
      unit: 'ms',
      atMost: 50,
    },
  ];
}
