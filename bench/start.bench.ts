import type { Page } from '@playwright/test';
import { startBackend } from '../backend/src/server.ts';
import { webRoot } from '../tools/output.ts';
import { openAppAs } from '../e2e/fixtures.ts';
import { type Visit, visit } from './tools/browser.ts';
import { buildYardstick } from './tools/builds.ts';
import { type Measurement, median } from './tools/figures.ts';
import { countReceived } from './tools/received.ts';
import { timeStart } from './tools/start.ts';

const runs = 5;

/** Milliseconds until the first paint and until the page is shown, and KB downloaded until then and in total. */
type Start = Record<'painted' | 'stood' | 'received' | 'all', number>;

/** Startup for a signed-in user, compared to the yardstick: an app with the same libraries and a single empty page. */
export async function measure(): Promise<Measurement[]> {
  const app = await startBackend({ webRoot });
  const yardstick = await startBackend({ webRoot: await buildYardstick() });

  const open = async (page: Page, selector: string, enter: () => Promise<unknown>): Promise<Start> => {
    const received = countReceived(page);
    const times = await timeStart(page, selector, enter);
    await page.waitForLoadState('networkidle');
    const began = await page.evaluate(() => performance.timeOrigin);
    return {
      ...times,
      received: (await received(began + times.stood)) / 1000,
      all: (await received()) / 1000,
    };
  };
  const openApp = ({ page }: Visit) =>
    open(page, '[role=tablist]', () => openAppAs(page, app, 'ann', app.url));
  /** Waits for a picture, which the newest post of the sample data has. */
  const openFirstPost = ({ page }: Visit) =>
    open(page, '[data-testid=post] img', () => openAppAs(page, app, 'ann', app.url));
  const openYardstick = ({ page }: Visit) =>
    open(page, '[data-testid=empty-page]', () => page.goto(yardstick.url));

  /** Starts both apps in turns, so that other load on the machine affects both. */
  async function compare(slowdown: number, { isFarAway = false, openOurs = openApp } = {}) {
    const ours: Start[] = [];
    const theirs: Start[] = [];
    for (let run = 0; run < runs; run++) {
      ours.push(await visit(slowdown, openOurs, { isFarAway }));
      theirs.push(await visit(slowdown, openYardstick, { isFarAway }));
    }
    return (what: string, kind: keyof Start, factor?: number): Measurement => ({
      what,
      value: median(ours.map((start) => start[kind])),
      unit: kind === 'painted' || kind === 'stood' ? 'ms' : 'KB',
      atMost: factor && factor * median(theirs.map((start) => start[kind])),
      basis: `${factor} × yardstick`,
    });
  }

  // Warm up the servers, which compress each file on its first request.
  await Promise.all([visit(1, openApp), visit(1, openYardstick)]);
  const usual = await compare(1);
  const slow = await compare(4);
  const far = await compare(1, { isFarAway: true });
  const post = await compare(1, { openOurs: openFirstPost });
  const slowPost = await compare(4, { openOurs: openFirstPost });
  await Promise.all([app.close(), yardstick.close()]);
  return [
    usual('first paint, full speed', 'painted', 0.2),
    usual('start to the main page, full speed', 'stood', 1.5),
    slow('start to the main page', 'stood', 1.5),
    post('start to the first post with its picture, full speed', 'stood', 1.5),
    slowPost('start to the first post with its picture', 'stood', 1.5),
    far('start to the main page, full speed, slow network (150 ms latency, 200 KB/s)', 'stood', 1.5),
    usual('downloaded until the main page is shown', 'received', 1.25),
    usual('downloaded in total, with the first posts and the live connection', 'all'),
  ];
}
