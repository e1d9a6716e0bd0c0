import { manyGroups } from '../backend/src/features/feeds/sample/manyGroups.ts';
import { type Backend, startBackend } from '../backend/src/server.ts';
import { openAppAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { longestTask } from './tools/longestTask.ts';
import { scroll } from './tools/scroll.ts';

const runs = 5;

/** Measures loading and scrolling the Discover tab with 20 groups of ten circles, on a processor four times slower. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot, scenario: manyGroups });
  const times: number[] = [];
  for (let i = 0; i < runs; i++) times.push(await timeFirstCircles(backend));
  const longest = await scrollGroups(backend);
  await backend.close();
  return [
    { what: 'from the response to the first circles', value: median(times), unit: 'ms', atMost: 300 },
    {
      what: 'scrolling through 20 groups of ten circles: longest task',
      value: longest,
      unit: 'ms',
      atMost: 50,
    },
  ];
}

declare global {
  interface Window {
    circlesVisibleAt?: number;
  }
}

/** Runs in the page. Records when the first circle of the first group becomes visible. */
function watchCircles() {
  const checkFrame = () => {
    const circle = [...document.querySelectorAll('[role=button]')].find(({ textContent }) =>
      textContent.includes('paper beginners'),
    );
    if (circle?.checkVisibility()) window.circlesVisibleAt = Date.now();
    else requestAnimationFrame(checkFrame);
  };
  checkFrame();
}

const timeFirstCircles = (backend: Backend) =>
  visit(4, async ({ page }) => {
    await openAppAs(page, backend, 'ann', backend.url);
    const groupsRequest = backend.controls.planResponse('feedGroups', { hold: true });
    // Wait until the tab's code has loaded and the first posts are rendered.
    await page.waitForTimeout(5000);
    await page.getByRole('tab', { name: 'Discover' }).click();
    await groupsRequest.arrived;
    await page.waitForTimeout(1500);
    await page.evaluate(watchCircles);
    const releasedAt = Date.now();
    groupsRequest.release();
    await page.waitForFunction(() => window.circlesVisibleAt !== undefined);
    return (await page.evaluate(() => window.circlesVisibleAt!)) - releasedAt;
  });

const scrollGroups = (backend: Backend) =>
  visit(4, async ({ page, devTools }) => {
    await openAppAs(page, backend, 'ann', backend.url);
    await page.waitForTimeout(5000);
    await page.getByRole('tab', { name: 'Discover' }).click();
    await page.getByRole('heading', { name: 'clay' }).waitFor();
    await page.waitForTimeout(3000);
    const tasks: number[] = [];
    const last = page.getByRole('heading', { name: 'volcanoes' });
    do tasks.push(await longestTask(page, () => scroll(devTools, 1000, 4)));
    while (!(await last.isVisible()));
    return Math.max(...tasks);
  });
