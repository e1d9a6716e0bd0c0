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

/**
 * The longest time, in milliseconds, for which the page had no eye for anything else while `act` ran. `doing` leaves only
 * the tasks in which something happened, by the browser's own name for it.
 */
export async function longestTask(page: Page, act: () => Promise<unknown>, doing?: string): Promise<number> {
  const browser = page.context().browser()!;
  await browser.startTracing(page, {
    categories: ['devtools.timeline', 'disabled-by-default-devtools.timeline', '__metadata'],
  });
  await act();
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as {
    traceEvents: TraceEvent[];
  };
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
  return Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000;
}
