import type { Page } from '@playwright/test';

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  args: { name?: string };
  /** Microseconds on the clock: when it began, and how long it took. */
  ts: number;
  dur?: number;
  /** Microseconds that the processor spent on it, whatever else the machine did meanwhile. */
  tdur?: number;
}

/** How many times slower than this one the processor of an older phone is. */
const slowdown = 4;

/**
 * The longest task of all open pages while `act` ran, in milliseconds that the processor of an older phone would spend on
 * it. What else the machine does at the same time doesn't count, nor what the page waits for, such as the threads that
 * collect garbage beside it. So no page is slowed meanwhile: the browser slows by busy waiting, which the processor's time
 * holds too, and waits too long where others need the cores. `doing` leaves only the tasks in which something happened, by
 * the browser's own name for it.
 */
export async function longestTask(page: Page, act: () => Promise<unknown>, doing?: string): Promise<number> {
  const browser = page.context().browser()!;
  const pages = browser.contexts().flatMap((context) => context.pages());
  const sessions = await Promise.all(pages.map((each) => each.context().newCDPSession(each)));
  const slow = (rate: number) =>
    Promise.all(sessions.map((session) => session.send('Emulation.setCPUThrottlingRate', { rate })));
  await slow(1);
  await browser.startTracing(page, {
    categories: ['devtools.timeline', 'disabled-by-default-devtools.timeline', '__metadata'],
  });
  await act();
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as {
    traceEvents: TraceEvent[];
  };
  // The sessions stay: with them their slowness would go.
  await slow(slowdown);
  const mainThreads = new Set(
    traceEvents.filter(({ args }) => args.name === 'CrRendererMain').map(({ pid, tid }) => `${pid} ${tid}`),
  );
  const onMainThread = traceEvents.filter(({ pid, tid }) => mainThreads.has(`${pid} ${tid}`));
  const moments = onMainThread.filter(({ name }) => name === doing);
  const tasks = onMainThread.filter(
    ({ name, ts, dur = 0 }) =>
      name === 'RunTask' && (!doing || moments.some((moment) => moment.ts >= ts && moment.ts <= ts + dur)),
  );
  if (tasks.length === 0) throw new Error(`The page did nothing${doing ? ` like ${doing}` : ''}`);
  return (Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000) * slowdown;
}
