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
const steady = 1000;
const fastest = 20_000;

/** The long list of posts and people in the component gallery, on a processor four times slower. */
export async function measure(): Promise<Measurement[]> {
  const { url, close } = await startBackend({ webRoot });
  const held = await repeat(() =>
    visit(4, async ({ page, devTools }) => {
      await open(page, url, 5000);
      return longestTask(page, () => scroll(devTools, steady, seconds));
    }),
  );
  const blank = await repeat(() =>
    visit(4, async ({ page, devTools }) => {
      await open(page, url, 5000);
      await page.evaluate(watch);
      await scroll(devTools, fastest, seconds);
      return page.evaluate(() => window.blankPart!());
    }),
  );
  const [few, many] = [await weigh(url, 500), await weigh(url, 5000)];
  await close();
  return [
    {
      what: 'scrolling steadily through 5,000 rows: longest task',
      value: median(held),
      unit: 'ms',
      atMost: 50,
    },
    {
      what: 'scrolling fast through 5,000 rows: blank part of the list',
      value: median(blank) * 100,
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

async function repeat<Answer>(run: () => Promise<Answer>): Promise<Answer[]> {
  const answers = [];
  for (let i = 0; i < runs; i++) answers.push(await run());
  return answers;
}

const open = async (page: Page, url: string, rows: number) => {
  await page.goto(`${url}/components/longList?rows=${rows}`);
  await page.getByTestId('row').first().waitFor();
  await page.waitForTimeout(1000);
};

declare global {
  interface Window {
    /** Returns which part of the list was blank on average since the call of `watch`. */
    blankPart?: () => number;
  }
}

/** Runs in the page. */
function watch() {
  const isScroller = ({ clientHeight, scrollHeight }: Element) => scrollHeight > clientHeight * 2;
  let list = document.querySelector('[data-testid=row]')!;
  while (!isScroller(list)) list = list.parentElement!;
  const view = list.getBoundingClientRect();

  const emptyPart = () => {
    let covered = 0;
    for (const row of list.querySelectorAll('[data-testid=row]')) {
      const { top, bottom } = row.getBoundingClientRect();
      covered += Math.max(0, Math.min(bottom, view.bottom) - Math.max(top, view.top));
    }
    return Math.max(0, 1 - covered / view.height);
  };
  let empty = 0;
  // Measures before the list handles the event, because users see this state until the list has rendered new rows.
  document.addEventListener('scroll', () => (empty = emptyPart()), true);

  const start = performance.now();
  let before = start;
  let blankTime = 0;
  const onFrame = (now: number) => {
    blankTime += empty * (now - before);
    before = now;
    requestAnimationFrame(onFrame);
  };
  requestAnimationFrame(onFrame);
  window.blankPart = () => blankTime / (before - start);
}

function weigh(url: string, rows: number) {
  return visit(1, async ({ page, devTools }) => {
    await open(page, url, rows);
    const elements = await page.evaluate(() => document.querySelectorAll('*').length);
    return { elements, memory: await usedMemory(devTools) };
  });
}
