import type { Page } from '@playwright/test';
import { startBackend } from '../backend/src/server.ts';
import { webRoot } from '../tools/output.ts';
import { enterAs } from '../e2e/fixtures.ts';
import { type Visit, visit } from './tools/browser.ts';
import { buildYardstick } from './tools/builds.ts';
import { type Figure, median } from './tools/figures.ts';
import { countReceived } from './tools/received.ts';
import { timeStart } from './tools/start.ts';

const runs = 5;

/** Milliseconds until something was painted and until the page stood; KB asked for by then, and in all. */
type Start = Record<'painted' | 'stood' | 'received' | 'all', number>;

/** How a signed-in person gets to the main page, beside an app with one empty page that stands on the same libraries. */
export async function measure(): Promise<Figure[]> {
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
  const openApp = ({ page }: Visit) => open(page, '[role=tablist]', () => enterAs(page, app, 'ann', app.url));
  /** The town's newest post is a picture. */
  const openFirstPost = ({ page }: Visit) =>
    open(page, '[data-testid=post] img', () => enterAs(page, app, 'ann', app.url));
  const openYardstick = ({ page }: Visit) =>
    open(page, '[data-testid=empty-page]', () => page.goto(yardstick.url));

  /** In turns, so that what else the machine does falls on both. */
  async function compare(slowdown: number, { isFarAway = false, openOurs = openApp } = {}) {
    const ours: Start[] = [];
    const theirs: Start[] = [];
    for (let run = 0; run < runs; run++) {
      ours.push(await visit(slowdown, openOurs, { isFarAway }));
      theirs.push(await visit(slowdown, openYardstick, { isFarAway }));
    }
    return (what: string, kind: keyof Start, factor?: number): Figure => ({
      what,
      value: median(ours.map((start) => start[kind])),
      unit: kind === 'painted' || kind === 'stood' ? 'ms' : 'KB',
      atMost: factor && factor * median(theirs.map((start) => start[kind])),
      basis: `${factor} × yardstick`,
    });
  }

  // The servers compress each file when it is first asked for.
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
    slow('the same, slowed', 'stood', 1.5),
    post('start to the first post with its picture, full speed', 'stood', 1.5),
    slowPost('the same, slowed', 'stood', 1.5),
    far('start to the main page, full speed, 150 ms from the server, 200 KB a second', 'stood', 1.5),
    usual('first download, until the main page stands', 'received', 1.25),
    usual('the same with the first posts and the live news', 'all'),
  ];
}
