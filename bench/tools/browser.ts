import { chromium, type CDPSession, type Page } from '@playwright/test';
import { browserPath, chromiumArgs } from '../../e2e/chromium.ts';

export const browser = await chromium.launch({ executablePath: browserPath, args: chromiumArgs });

export interface Visit {
  page: Page;
  devTools: CDPSession;
}

interface Conditions {
  /** Simulates a slow network: 150 ms latency and 200 KB per second. */
  isFarAway?: boolean;
}

/** Opens a phone-sized page without any stored data. `slowdown` makes the processor that many times slower. */
export async function visit<Answer>(
  slowdown: number,
  during: (visit: Visit) => Promise<Answer>,
  { isFarAway = false }: Conditions = {},
): Promise<Answer> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  try {
    const page = await context.newPage();
    const devTools = await context.newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    if (isFarAway) {
      const network = { latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };
      await devTools.send('Network.enable');
      await devTools.send('Network.emulateNetworkConditions', { offline: false, ...network });
    }
    return await during({ page, devTools });
  } finally {
    await context.close();
  }
}

/** Like `visit`, but with several pages at the same time. */
export const visitTogether = <Answer>(
  count: number,
  slowdown: number,
  during: (visits: readonly Visit[]) => Promise<Answer>,
): Promise<Answer> =>
  visit(slowdown, (last) =>
    count === 1 ? during([last]) : visitTogether(count - 1, slowdown, (others) => during([...others, last])),
  );
