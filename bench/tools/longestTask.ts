import type { Page } from '@playwright/test';

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  args: { name?: string };
  /** Start and duration in microseconds of real time. */
  ts: number;
  dur?: number;
  /** Duration in microseconds of CPU time, so without pauses for other processes. */
  tdur?: number;
}

/** How many times slower the processor of an older phone is than this machine's. */
const slowdown = 4;

/**
 * Returns the longest task of all open pages while `act` runs, in milliseconds of CPU time on an older phone. CPU time
 * excludes the load of other processes, and waiting for other threads such as the garbage collector's. With `eventName`,
 * only tasks that contain a trace event with this name count.
 *
 * The browser throttles the CPU by busy waiting, which counts as CPU time and takes too long on a busy machine. So the
 * measurement runs without throttling, and its result is multiplied.
 */
export async function longestTask(
  page: Page,
  act: () => Promise<unknown>,
  eventName?: string,
): Promise<number> {
  const browser = page.context().browser()!;
  const pages = browser.contexts().flatMap((context) => context.pages());
  const sessions = await Promise.all(pages.map((each) => each.context().newCDPSession(each)));
  const setThrottling = (rate: number) =>
    Promise.all(sessions.map((session) => session.send('Emulation.setCPUThrottlingRate', { rate })));
  await setThrottling(1);
  await browser.startTracing(page, {
    categories: ['devtools.timeline', 'disabled-by-default-devtools.timeline', '__metadata'],
  });
  await act();
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as {
    traceEvents: TraceEvent[];
  };
  // Don't detach the sessions: that would end the throttling.
  await setThrottling(slowdown);
  const mainThreads = new Set(
    traceEvents.filter(({ args }) => args.name === 'CrRendererMain').map(({ pid, tid }) => `${pid} ${tid}`),
  );
  const mainThreadEvents = traceEvents.filter(({ pid, tid }) => mainThreads.has(`${pid} ${tid}`));
  const events = mainThreadEvents.filter(({ name }) => name === eventName);
  const tasks = mainThreadEvents.filter(
    ({ name, ts, dur = 0 }) =>
      name === 'RunTask' && (!eventName || events.some((moment) => moment.ts >= ts && moment.ts <= ts + dur)),
  );
  if (tasks.length === 0)
    throw new Error(`The trace contains no task${eventName ? ` with ${eventName}` : ''}`);
  return (Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000) * slowdown;
}
