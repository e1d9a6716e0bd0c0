import type { Page } from '@playwright/test';
import { type Backend, startBackend } from '../backend/src/server.ts';
import { openAppAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { type Visit, visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { longestTask } from './tools/longestTask.ts';
import { scroll } from './tools/scroll.ts';
import { timeStart } from './tools/start.ts';
import { timeTaps } from './tools/taps.ts';

const runs = 5;
/** Scroll speed of a slowly turned mouse wheel, in points per second. */
const scrollSpeed = 2500;

/** Measures loading, scrolling and voting in a thread of 500 comments, on a processor four times slower. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  const waits: number[] = [];
  for (let run = 0; run < runs; run++)
    waits.push(await visit(4, (phone) => timeFirstComments(phone, backend)));
  const [longest, taps] = await visit(4, async (phone) => {
    await phone.page.addInitScript(watchRows);
    await open(phone.page, backend);
    const votes = await timeVotes(phone.page);
    return [await scrollToEnd(phone), votes] as const;
  });
  await backend.close();
  return [
    { what: 'from the response to the first comments', value: median(waits), unit: 'ms', atMost: 300 },
    { what: 'scrolling through 500 comments: longest task', value: longest, unit: 'ms', atMost: 50 },
    {
      what: 'from a tap on the vote arrow to the new score',
      value: median(taps.times),
      unit: 'ms',
      atMost: 50,
    },
    { what: 'comments that re-render after that tap', value: taps.rows, unit: '', atMost: 1 },
  ];
}

const open = (page: Page, backend: Backend) => openAppAs(page, backend, 'ann', `${backend.url}/p/thread0001`);

/** Holds back the response until the rest of the page is shown. */
async function timeFirstComments({ page }: Visit, backend: Backend): Promise<number> {
  const finishedRequest = page.waitForEvent('requestfinished', (request) =>
    Boolean(request.postData()?.includes('query getComments')),
  );
  const heldRequest = backend.controls.planResponse('getComments', { hold: true });
  const start = timeStart(page, '[role=article]', () => open(page, backend));
  await heldRequest.arrived;
  await page.waitForTimeout(3000);
  heldRequest.release();
  const { startTime, responseEnd } = (await finishedRequest).timing();
  const { shown } = await start;
  return (await page.evaluate(() => performance.timeOrigin)) + shown - (startTime + responseEnd);
}

async function scrollToEnd({ page, devTools }: Visit): Promise<number> {
  const isAtEnd = () => page.evaluate(() => window.thread!.scrollHeight - window.thread!.scrollTop < 1000);
  const tasks: number[] = [];
  await page.evaluate(() => {
    let list = document.querySelector('[role=article]')!;
    while (list.scrollHeight <= list.clientHeight * 2) list = list.parentElement!;
    window.thread = list;
  });
  do tasks.push(await longestTask(page, () => scroll(devTools, scrollSpeed, 4)));
  while (!(await isAtEnd()));
  return Math.max(...tasks);
}

interface Fiber {
  tag: number;
  flags: number;
  type: unknown;
  stateNode: unknown;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
}

declare global {
  interface Window {
    thread?: Element;
    /** Rows that have re-rendered because of a tap. */
    renderedRows: Set<unknown>;
  }
}

/** Runs in the page before React loads. React reports each render to this hook for its developer tools. */
function watchRows() {
  const hasRun = 1;
  const findRenders = ({ child, alternate }: Fiber, row: unknown) => {
    // If the child is the same object, nothing has re-rendered.
    if (window.taps?.tappedAt === undefined || child === alternate?.child) return;
    for (let part = child; part; part = part.sibling) {
      const currentRow = part.type === 'article' ? part.stateNode : row;
      if (currentRow && typeof part.type !== 'string' && part.flags & hasRun)
        window.renderedRows.add(currentRow);
      findRenders(part, currentRow);
    }
  };
  Object.assign(window, {
    renderedRows: new Set(),
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberUnmount: () => {},
      onCommitFiberRoot: (_: number, root: { current: Fiber }) => findRenders(root.current, undefined),
    },
  });
}

async function timeVotes(page: Page) {
  // Wait until the page is fully rendered.
  await page.waitForTimeout(2000);
  const arrow = page.getByRole('article').first().getByRole('switch', { name: /^like/ });
  const times = await timeTaps(arrow, runs);
  const rows = await page.evaluate(() => window.renderedRows.size);
  return { times, rows };
}
