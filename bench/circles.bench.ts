import type { CDPSession, Page } from '@playwright/test';
import { addPost } from '../backend/src/data/posts.ts';
import { type Backend, startBackend } from '../backend/src/server.ts';
import { enterAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Figure, median } from './tools/figures.ts';
import { longestTask } from './tools/longestTask.ts';

const opened = 5;
const scrolled = 300;
/** Points a second. The browser keeps traces of a few seconds, so it takes several of them. */
const speed = 2000;
const secondsAtOnce = 5;

/** A circle's page, on a processor four times slower. */
export async function measure(): Promise<Figure[]> {
  const backend = await startBackend({ webRoot });
  fill(backend);
  const times: Awaited<ReturnType<typeof timeOpening>>[] = [];
  for (let i = 0; i < opened; i++) times.push(await timeOpening(backend));
  const cards = await scrollPosts(backend, 'cards');
  const grid = await scrollPosts(backend, 'grid');
  await backend.close();
  const middle = (of: keyof (typeof times)[number]) => median(times.map((time) => time[of]));
  return [
    {
      what: 'from the tap on a post’s circle to its header',
      value: middle('header'),
      unit: 'ms',
      atMost: 200,
    },
    { what: 'to its first post, each answer taking 100 ms', value: middle('post'), unit: 'ms', atMost: 500 },
    { what: 'requests until its posts stand', value: middle('requests'), unit: '', atMost: 5 },
    { what: `${scrolled} posts as cards: longest task`, value: cards, unit: 'ms', atMost: 50 },
    { what: `${scrolled} posts as a grid: longest task`, value: grid, unit: 'ms', atMost: 50 },
  ];
}

/** More posts of all kinds than somebody scrolls through. */
function fill({ controls, data }: Backend) {
  const circle = controls.circle('street food');
  const known = data.posts.ofCircle(circle.id);
  for (let i = 0; data.posts.ofCircle(circle.id).length < scrolled + 40; i++) {
    const { authorId, content, reactions, createdAt } = known[i % known.length]!;
    addPost(data, { circleId: circle.id, authorId, content, reactions, createdAt });
  }
}

declare global {
  interface Window {
    circleOpened: { header?: number; post?: number };
  }
}

/** Runs in the page: notes how long after a tap a circle's name stands there, and a post below it. */
function watchOpening() {
  const times: Window['circleOpened'] = (window.circleOpened = {});
  document.addEventListener(
    'click',
    ({ timeStamp }) => {
      const look = () => {
        const name = [...document.querySelectorAll('h1')].find(
          ({ textContent }) => textContent === 'street food',
        );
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

const answers = [
  'getCircleById',
  'contentStatsForCircle',
  'postsSortingType',
  'sortedCirclePostsConnection',
  'viewCircle',
];

const timeOpening = (backend: Backend) =>
  visit(4, async ({ page }) => {
    await enterAs(page, backend, 'ann', `${backend.url}/p/photo00001`);
    const circle = page.getByRole('button', { name: 'street food' }).first();
    await circle.waitFor();
    // What comes with the page has been drawn by then.
    await page.waitForTimeout(4000);
    for (const answer of answers) backend.controls.next(answer, { delay: 100 });
    let requests = 0;
    page.context().on('request', (request) => (requests += Number(/"query"/.test(request.postData() ?? ''))));
    await page.evaluate(watchOpening);
    await circle.click();
    await page.waitForFunction(() => window.circleOpened.post !== undefined);
    const until = requests;
    const { header = NaN, post = NaN } = await page.evaluate(() => window.circleOpened);
    await page.waitForTimeout(500);
    return { header, post, requests: until };
  });

const scrollPosts = (backend: Backend, look: 'cards' | 'grid') =>
  visit(4, async ({ page, devTools }) => {
    await enterAs(page, backend, 'ann', `${backend.url}/c/street%20food`);
    await page.getByRole('switch').first().waitFor();
    if (look === 'grid') await page.getByRole('button', { name: 'side by side' }).click();
    await page.waitForTimeout(3000);
    const tasks: number[] = [];
    do tasks.push(await longestTask(page, () => scroll(devTools)));
    while (!(await isPast(page, look)));
    return Math.max(...tasks);
  });

const scroll = (devTools: CDPSession) =>
  devTools.send('Input.synthesizeScrollGesture', {
    x: 195,
    y: 600,
    yDistance: -speed * secondsAtOnce,
    speed,
    gestureSourceType: 'mouse',
  });

/** Whether the last of the posts to scroll is above. */
const isPast = (page: Page, look: 'cards' | 'grid') =>
  page.evaluate(
    ([count, isGrid]) => {
      const posts = [...document.querySelectorAll('*')].find(
        (box) => box.scrollTop > 0 && box.scrollHeight > 2 * box.clientHeight,
      )!;
      const rowHeight = isGrid ? 265 : 430;
      return (
        posts.scrollTop > (count / (isGrid ? 2 : 1)) * rowHeight ||
        posts.scrollTop + posts.clientHeight + 60 > posts.scrollHeight
      );
    },
    [scrolled, look === 'grid'] as const,
  );
