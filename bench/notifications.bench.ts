import type { Page } from '@playwright/test';
import { theosNotifications } from '../backend/src/features/notifications/sample/theosNotifications.ts';
import { startBackend } from '../backend/src/server.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { enterLive } from './tools/enterLive.ts';
import { type Measurement, median } from './tools/figures.ts';
import { watchPainted } from './tools/painted.ts';

const runs = 5;

/** Measures how fast notifications appear, on a processor four times slower. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot, scenario: theosNotifications });
  const { controls } = backend;
  /** Returns the time from an action of the back end until this text is visible. */
  async function time(page: Page, selector: string, text: string, act: () => void) {
    const painted = page.evaluate((wanted) => window.paintedAt(...wanted), [selector, text] as const);
    const startedAt = Date.now();
    act();
    return (await painted) - startedAt;
  }
  const measureOnce = () =>
    visit(4, async ({ page }) => {
      await enterLive(page, backend, 'theo');
      await page.evaluate(watchPainted);
      // Wait until the code of the notification list has loaded.
      await page.waitForTimeout(2000);
      const banner = await time(page, '[role=status]', 'ben is here', () =>
        controls.notify('theo', { action: 'follow', message: 'ben is here' }),
      );
      const { arrived, release } = controls.planResponse('notificationGet', { hold: true });
      await page.getByRole('tab', { name: 'Inbox' }).click();
      await arrived;
      await page.waitForTimeout(500);
      return { banner, list: await time(page, '[role=button]', 'Circle invitation', release) };
    });
  const results = [];
  for (let run = 0; run < runs; run++) results.push(await measureOnce());
  await backend.close();
  return [
    {
      what: 'from the response to the first notifications',
      value: median(results.map(({ list }) => list)),
      unit: 'ms',
      atMost: 200,
    },
    {
      what: 'from a live notification to its banner',
      value: median(results.map(({ banner }) => banner)),
      unit: 'ms',
      atMost: 100,
    },
  ];
}
