import type { Locator, Page } from '@playwright/test';
import type { Visit } from './browser.ts';
import { longestTask } from './longestTask.ts';
import { scroll } from './scroll.ts';

/** Points a second. The browser keeps traces of a few seconds, so it takes several of them. */
const speed = 2000;
const secondsAtOnce = 5;

declare global {
  interface Window {
    opened: { header?: number; post?: number };
  }
}

/** How long after a tap the name on the page that it opens is there, and a post below it. */
export async function timeOpening(tapped: Locator, name: string) {
  const page = tapped.page();
  await page.evaluate(watchOpening, name);
  await tapped.click();
  await page.waitForFunction(() => window.opened.post !== undefined);
  const { header = NaN, post = NaN } = await page.evaluate(() => window.opened);
  return { header, post };
}

/** Runs in the page. */
function watchOpening(wanted: string) {
  const times: Window['opened'] = (window.opened = {});
  document.addEventListener(
    'click',
    ({ timeStamp }) => {
      const look = () => {
        const name = [...document.querySelectorAll('h1')].find(({ textContent }) => textContent === wanted);
        let page: Element | null | undefined = name;
        while (page && !/auto|scroll/.test(getComputedStyle(page).overflowY)) page = page.parentElement;
        const now = performance.now() - timeStamp;
        if (name?.checkVisibility()) times.header ??= now;
        if (page?.querySelector('[role=switch]')) times.post = now;
        else requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    },
    { capture: true, once: true },
  );
}

/** The longest task while so many posts go by, below the header of their page. */
export async function scrollPosts({ page, devTools }: Visit, count: number, columns: 1 | 2): Promise<number> {
  const tasks: number[] = [];
  const rowHeight = columns === 2 ? 265 : 430;
  do tasks.push(await longestTask(page, () => scroll(devTools, speed, secondsAtOnce)));
  while (!(await isPast(page, (count / columns) * rowHeight)));
  return Math.max(...tasks);
}

/** Whether a list was scrolled that far, or to its end. */
const isPast = (page: Page, height: number) =>
  page.evaluate((wanted) => {
    const posts = [...document.querySelectorAll('*')].find(
      (box) => box.scrollTop > 0 && box.scrollHeight > 2 * box.clientHeight,
    )!;
    return posts.scrollTop > wanted || posts.scrollTop + posts.clientHeight + 60 > posts.scrollHeight;
  }, height);
