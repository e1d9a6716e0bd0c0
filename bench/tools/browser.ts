import { chromium, type CDPSession, type Page } from '@playwright/test';
import { browserPath, chromiumArgs } from '../../e2e/chromium.ts';

export const browser = await chromium.launch({ executablePath: browserPath, args: chromiumArgs });

export interface Visit {
  page: Page;
  devTools: CDPSession;
}

interface Conditions {
  /** Simulates a slow network: 150 ms latency and 200 KB per second. */
  isNetworkSlow?: boolean;
}

/** Opens a phone-sized page without any stored data. `slowdown` makes the processor that many times slower. */
export async function visit<Result>(
  slowdown: number,
  action: (visit: Visit) => Promise<Result>,
  { isNetworkSlow = false }: Conditions = {},
): Promise<Result> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  try {
    const page = await context.newPage();
    const devTools = await context.newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    if (isNetworkSlow) {
      const network = { latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };
      await devTools.send('Network.enable');
      await devTools.send('Network.emulateNetworkConditions', { offline: false, ...network });
    }
    return await action({ page, devTools });
  } finally {
    await context.close();
  }
}

/** Like `visit`, but with several pages at the same time. */
export const visitTogether = <Result>(
  count: number,
  slowdown: number,
  action: (visits: readonly Visit[]) => Promise<Result>,
): Promise<Result> =>
  visit(slowdown, (last) =>
    count === 1 ? action([last]) : visitTogether(count - 1, slowdown, (others) => action([...others, last])),
  );
