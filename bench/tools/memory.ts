import type { CDPSession } from '@playwright/test';

/** Returns the size of a page's JavaScript heap in MB after garbage collection. */
export async function usedMemory(devTools: CDPSession): Promise<number> {
  // Objects with finalizers, and everything they refer to, are only removed in the second round.
  for (let round = 0; round < 2; round++) await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  return usedSize / 2 ** 20;
}
