import type { Page } from '@playwright/test';
import { startBackend } from '../backend/src/server.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { usedMemory } from './tools/memory.ts';
import { longestTask } from './tools/longestTask.ts';
import { scroll } from './tools/scroll.ts';

const runs = 3;
const seconds = 5;
/** Scroll speeds in points per second: ten notches of a mouse wheel, and a wheel that spins freely. */
const steadySpeed = 1000;
const maxSpeed = 20_000;

/** Measures scrolling the long list of posts and people in the component gallery, on a processor four times slower. */
export async function measure(): Promise<Measurement[]> {
  const { url, close } = await startBackend({ webRoot });
  const longestTasks = await repeat(() =>
    visit(4, async ({ page, devTools }) => {
      await open(page, url, 5000);
      return longestTask(page, () => scroll(devTools, steadySpeed, seconds));
    }),
  );
  const blankParts = await repeat(() =>
    visit(4, async ({ page, devTools }) => {
      await open(page, url, 5000);
      await page.evaluate(watchBlankPart);
      await scroll(devTools, maxSpeed, seconds);
      return page.evaluate(() => window.blankPart!());
    }),
  );
  const [few, many] = [await measureSize(url, 500), await measureSize(url, 5000)];
  await close();
  return [
    {
      what: 'scrolling steadily through 5,000 rows: longest task',
      value: median(longestTasks),
      unit: 'ms',
      atMost: 50,
    },
    {
      what: 'scrolling fast through 5,000 rows: blank part of the list',
      value: median(blankParts) * 100,
      unit: '%',
      atMost: 10,
    },
    {
      what: 'elements in the document, 5,000 rows',
      value: many.elements,
      unit: '',
      atMost: few.elements * 1.1,
      basis: '1.1 × 500 rows',
    },
    {
      what: 'memory, 5,000 rows',
      value: many.memory,
      unit: 'MB',
      atMost: few.memory * 1.1,
      basis: '1.1 × 500 rows',
    },
  ];
}

async function repeat<Result>(run: () => Promise<Result>): Promise<Result[]> {
  const results = [];
  for (let i = 0; i < runs; i++) results.push(await run());
  return results;
}

const open = async (page: Page, url: string, rows: number) => {
  await page.goto(`${url}/components/longList?rows=${rows}`);
  await page.getByTestId('row').first().waitFor();
  await page.waitForTimeout(1000);
};

declare global {
  interface Window {
    /** Returns which part of the list was blank on average since the call of `watchBlankPart`. */
    blankPart?: () => number;
  }
}

/** Runs in the page. */
function watchBlankPart() {
  const isScroller = ({ clientHeight, scrollHeight }: Element) => scrollHeight > clientHeight * 2;
  let list = document.querySelector('[data-testid=row]')!;
  while (!isScroller(list)) list = list.parentElement!;
  const view = list.getBoundingClientRect();

  const measureBlankPart = () => {
    let covered = 0;
    for (const row of list.querySelectorAll('[data-testid=row]')) {
      const { top, bottom } = row.getBoundingClientRect();
      covered += Math.max(0, Math.min(bottom, view.bottom) - Math.max(top, view.top));
    }
    return Math.max(0, 1 - covered / view.height);
  };
  let blankPart = 0;
  // Measures before the list handles the event, because users see this state until the list has rendered new rows.
  document.addEventListener('scroll', () => (blankPart = measureBlankPart()), true);

  const start = performance.now();
  let lastFrameAt = start;
  let blankTime = 0;
  const onFrame = (now: number) => {
    blankTime += blankPart * (now - lastFrameAt);
    lastFrameAt = now;
    requestAnimationFrame(onFrame);
  };
  requestAnimationFrame(onFrame);
  window.blankPart = () => blankTime / (lastFrameAt - start);
}

function measureSize(url: string, rows: number) {
  return visit(1, async ({ page, devTools }) => {
    await open(page, url, rows);
    const elements = await page.evaluate(() => document.querySelectorAll('*').length);
    return { elements, memory: await usedMemory(devTools) };
  });
}
