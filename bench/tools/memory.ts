import type { CDPSession } from '@playwright/test';

/** The MB that a page holds on to, once everything that nobody needs has gone. */
export async function usedMemory(devTools: CDPSession): Promise<number> {
  // What has a finalizer, or hung on something that had one, goes only with the second round.
  for (let round = 0; round < 2; round++) await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  return usedSize / 2 ** 20;
}
