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
type Start = Record<'painted' | 'shown' | 'received' | 'total', number>;

/**
 * Measures the startup for a signed-in user, compared to the yardstick: an app with the same libraries and a single
 * empty page.
 */
export async function measure(): Promise<Measurement[]> {
  const app = await startBackend({ webRoot });
  const yardstick = await startBackend({ webRoot: await buildYardstick() });

  const open = async (page: Page, selector: string, enter: () => Promise<unknown>): Promise<Start> => {
    const received = countReceived(page);
    const times = await timeStart(page, selector, enter);
    await page.waitForLoadState('networkidle');
    const startedAt = await page.evaluate(() => performance.timeOrigin);
    return {
      ...times,
      received: (await received(startedAt + times.shown)) / 1000,
      total: (await received()) / 1000,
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
  async function compare(slowdown: number, { isNetworkSlow = false, startApp = openApp } = {}) {
    const appStarts: Start[] = [];
    const yardstickStarts: Start[] = [];
    for (let run = 0; run < runs; run++) {
      appStarts.push(await visit(slowdown, startApp, { isNetworkSlow }));
      yardstickStarts.push(await visit(slowdown, openYardstick, { isNetworkSlow }));
    }
    return (what: string, kind: keyof Start, factor?: number): Measurement => ({
      what,
      value: median(appStarts.map((start) => start[kind])),
      unit: kind === 'painted' || kind === 'shown' ? 'ms' : 'KB',
      atMost: factor && factor * median(yardstickStarts.map((start) => start[kind])),
      basis: `${factor} × yardstick`,
    });
  }

  // Warm up the servers, which compress each file on its first request.
  await Promise.all([visit(1, openApp), visit(1, openYardstick)]);
  const atFullSpeed = await compare(1);
  const onSlowPhone = await compare(4);
  const onSlowNetwork = await compare(1, { isNetworkSlow: true });
  const toFirstPost = await compare(1, { startApp: openFirstPost });
  const toFirstPostOnSlowPhone = await compare(4, { startApp: openFirstPost });
  await Promise.all([app.close(), yardstick.close()]);
  return [
    atFullSpeed('first paint, full speed', 'painted', 0.2),
    atFullSpeed('start to the main page, full speed', 'shown', 1.5),
    onSlowPhone('start to the main page', 'shown', 1.5),
    toFirstPost('start to the first post with its picture, full speed', 'shown', 1.5),
    toFirstPostOnSlowPhone('start to the first post with its picture', 'shown', 1.5),
    onSlowNetwork(
      'start to the main page, full speed, slow network (150 ms latency, 200 KB/s)',
      'shown',
      1.5,
    ),
    atFullSpeed('downloaded until the main page is shown', 'received', 1.25),
    atFullSpeed('downloaded in total, with the first posts and the live connection', 'total'),
  ];
}
