import { chromium, type CDPSession, type Page } from '@playwright/test';
import { args, browserPath } from '../../e2e/chromium.ts';

export const browser = await chromium.launch({ executablePath: browserPath, args });

export interface Visit {
  page: Page;
  devTools: CDPSession;
}

interface Conditions {
  /** 150 ms to the server and back, and 200 KB a second. */
  isFarAway?: boolean;
}

/** A page of a phone's size in a browser that knows nothing yet; `slowdown` makes the processor so many times slower. */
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

/** The same with several of them, each with its own processor. */
export const visitTogether = <Answer>(
  count: number,
  slowdown: number,
  during: (visits: readonly Visit[]) => Promise<Answer>,
): Promise<Answer> =>
  visit(slowdown, (last) =>
    count === 1 ? during([last]) : visitTogether(count - 1, slowdown, (others) => during([...others, last])),
  );
