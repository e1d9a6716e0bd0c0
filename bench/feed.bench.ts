import type { Page } from '@playwright/test';
import { type Backend, startBackend } from '../backend/src/server.ts';
import { openAppAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { visit, visitTogether } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { longestTask } from './tools/longestTask.ts';
import { swipe } from './tools/swipe.ts';
import { timeTaps } from './tools/taps.ts';
import { usedMemory } from './tools/memory.ts';

const starts = 5;
/** Two people swipe at the same time, so the benchmark takes half as long. */
const people = ['ann', 'ben'];
const swipes = 200 / people.length;
/** One swipe per second. A browser trace covers only about ten seconds. */
const swipesAtOnce = 10;

/** Measures the home feed with all sample data, which has posts of every kind. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  const waits: number[] = [];
  for (let i = 0; i < starts; i++) waits.push(await timeFirstPost(backend));
  const { longest, unrendered, requests } = await swipeSlowly(backend);
  const memoryGrowth = await measureMemoryGrowth(backend);
  const likes = [await timeLikes(backend, 1), await timeLikes(backend, 4)];
  await backend.close();
  return [
    {
      what: 'from the main page to the first post, full speed',
      value: median(waits),
      unit: 'ms',
      atMost: 300,
    },
    {
      what: `${swipes * people.length} posts, one swipe a second: longest task`,
      value: longest,
      unit: 'ms',
      atMost: 50,
    },
    {
      what: 'posts that were not rendered at the end of their swipe',
      value: unrendered,
      unit: '',
      atMost: 0,
    },
    {
      what: 'requests other than for posts, views, screen times and comments',
      value: requests,
      unit: '',
      atMost: 0,
    },
    {
      what: 'from a tap on "like" to the changed icon, full speed',
      value: likes[0]!,
      unit: 'ms',
      atMost: 16,
    },
    { what: 'from a tap on "like" to the changed icon', value: likes[1]!, unit: 'ms', atMost: 50 },
    { what: 'memory for 900 more posts', value: memoryGrowth, unit: 'MB', atMost: 20 },
  ];
}

declare global {
  interface Window {
    mainPageAt?: number;
    firstPostAt?: number;
    unrenderedPosts: number;
  }
}

/** Runs in the page. Records when the first post and its picture are visible, and counts late posts after swipes. */
function watchPosts() {
  const isPostRendered = () => {
    const post = document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest('[data-testid=post]');
    const pictures = [...(post?.querySelectorAll('img') ?? [])];
    return pictures.length > 0 && pictures.every((picture) => picture.complete && picture.naturalWidth > 0);
  };
  const checkFrame = () => {
    if (document.querySelector('[role=tablist]') && !document.getElementById('splash'))
      window.mainPageAt ??= performance.now();
    if (window.mainPageAt && isPostRendered()) window.firstPostAt = performance.now();
    else requestAnimationFrame(checkFrame);
  };
  requestAnimationFrame(checkFrame);
  window.unrenderedPosts = 0;
  document.addEventListener('scrollend', () => (window.unrenderedPosts += Number(!isPostRendered())), true);
}

async function openFeed(page: Page, backend: Backend, username = 'ann'): Promise<number> {
  await page.addInitScript(watchPosts);
  await openAppAs(page, backend, username, backend.url);
  // Don't wait for the difference: it is 0 if the main page and the post appear in the same frame, and 0 would never end
  // the wait.
  await page.waitForFunction(() => window.firstPostAt);
  return page.evaluate(() => window.firstPostAt! - window.mainPageAt!);
}

const timeFirstPost = (backend: Backend) => visit(1, ({ page }) => openFeed(page, backend));

const timeLikes = (backend: Backend, slowdown: number) =>
  visit(slowdown, async ({ page }) => {
    await openFeed(page, backend);
    // Wait until the page is fully rendered.
    await page.waitForTimeout(3000);
    return median(await timeTaps(page.getByRole('switch', { name: /^like/ }).first(), 9));
  });

function swipeSlowly(backend: Backend) {
  return visitTogether(people.length, 4, async (visits) => {
    const requestBodies: string[] = [];
    for (const [i, { page }] of visits.entries()) {
      await openFeed(page, backend, people[i]);
      await page.waitForTimeout(3000);
      await page.evaluate(() => (window.unrenderedPosts = 0));
      page.context().on('request', (request) => requestBodies.push(request.postData() ?? ''));
    }
    const swipeRepeatedly = async () => {
      for (let i = 0; i < swipesAtOnce; i++) {
        const all = visits.map(({ devTools }) => swipe(devTools));
        await Promise.all([...all, visits[0]!.page.waitForTimeout(1000)]);
      }
    };
    const tasks: number[] = [];
    for (let done = 0; done < swipes; done += swipesAtOnce)
      tasks.push(await longestTask(visits[0]!.page, swipeRepeatedly));
    // `longestTask` runs at full speed. Swipe again at the speed of a slow phone, where posts are more likely to be
    // late.
    await swipeRepeatedly();
    const queries = requestBodies.filter((body) => /"query"/.test(body));
    const others = queries.filter((body) => !/getFeed|viewPost|savePostScreenTime|getComments/.test(body));
    const unrendered = await Promise.all(
      visits.map(({ page }) => page.evaluate(() => window.unrenderedPosts)),
    );
    return {
      longest: Math.max(...tasks),
      unrendered: unrendered.reduce((all, some) => all + some, 0),
      requests: others.length,
    };
  });
}

/** Returns by how many MB the page's memory grows from the 100th to the 1,000th post. */
function measureMemoryGrowth(backend: Backend) {
  return visit(1, async ({ page, devTools }) => {
    await openFeed(page, backend);
    const measureMemoryAt = async (count: number) => {
      await page.evaluate(scrollToPost, count);
      await page.waitForTimeout(1000);
      return usedMemory(devTools);
    };
    return -(await measureMemoryAt(100)) + (await measureMemoryAt(1000));
  });
}

/** Runs in the page. Scrolls through the posts as fast as they load. */
async function scrollToPost(count: number) {
  let pager = document.querySelector('[data-testid=post]')!;
  while (pager.scrollHeight <= pager.clientHeight * 2) pager = pager.parentElement!;
  while (pager.scrollTop < (count - 1) * pager.clientHeight) {
    pager.scrollBy({ top: pager.clientHeight });
    await new Promise((resolve) => setTimeout(resolve, 30));
  }
}
