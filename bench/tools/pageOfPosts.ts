import type { Locator, Page } from '@playwright/test';
import type { Visit } from './browser.ts';
import { longestTask } from './longestTask.ts';
import { scroll } from './scroll.ts';

/** In points per second. A browser trace covers only a few seconds, so scrolling takes several traces. */
const speed = 2000;
const secondsAtOnce = 5;

declare global {
  interface Window {
    openingTimes: { header?: number; post?: number };
  }
}

/** Taps a link to a page with posts. Returns the milliseconds until the page's name and its first post are visible. */
export async function timeOpening(link: Locator, name: string) {
  const page = link.page();
  await page.evaluate(watchOpening, name);
  await link.click();
  await page.waitForFunction(() => window.openingTimes.post !== undefined);
  const { header = NaN, post = NaN } = await page.evaluate(() => window.openingTimes);
  return { header, post };
}

/** Runs in the page. */
function watchOpening(wanted: string) {
  const times: Window['openingTimes'] = (window.openingTimes = {});
  document.addEventListener(
    'click',
    ({ timeStamp }) => {
      const checkFrame = () => {
        const name = [...document.querySelectorAll('h1')].find(({ textContent }) => textContent === wanted);
        let page: Element | null | undefined = name;
        while (page && !/auto|scroll/.test(getComputedStyle(page).overflowY)) page = page.parentElement;
        const now = performance.now() - timeStamp;
        if (name?.checkVisibility()) times.header ??= now;
        if (page?.querySelector('[role=switch]')) times.post = now;
        else requestAnimationFrame(checkFrame);
      };
      requestAnimationFrame(checkFrame);
    },
    { capture: true, once: true },
  );
}

/** Scrolls past this many posts of a page. Returns the longest task. */
export async function scrollPosts({ page, devTools }: Visit, count: number, columns: 1 | 2): Promise<number> {
  const tasks: number[] = [];
  const rowHeight = columns === 2 ? 265 : 430;
  do tasks.push(await longestTask(page, () => scroll(devTools, speed, secondsAtOnce)));
  while (!(await isScrolledPast(page, (count / columns) * rowHeight)));
  return Math.max(...tasks);
}

/** Whether the list was scrolled by this height, or to its end. */
const isScrolledPast = (page: Page, height: number) =>
  page.evaluate((wanted) => {
    const posts = [...document.querySelectorAll('*')].find(
      (box) => box.scrollTop > 0 && box.scrollHeight > 2 * box.clientHeight,
    )!;
    return posts.scrollTop > wanted || posts.scrollTop + posts.clientHeight + 60 > posts.scrollHeight;
  }, height);
