import type { Page } from '@playwright/test';
import { type Backend, startBackend } from '../backend/src/server.ts';
import { openAppAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { timeTap, watchPainted } from './tools/painted.ts';

const runs = 5;

/** Measures opening the share sheet of a post, on a processor four times slower. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  const sheetTimes: number[] = [];
  const chatTimes: number[] = [];
  for (let run = 0; run < runs; run++) {
    const times = await visit(4, ({ page }) => timeSharing(page, backend));
    sheetTimes.push(times.opened);
    chatTimes.push(times.listed);
  }
  await backend.close();
  return [
    { what: 'from the tap on "share" to the sheet', value: median(sheetTimes), unit: 'ms', atMost: 100 },
    {
      what: 'from the response to the chats in the sheet',
      value: median(chatTimes),
      unit: 'ms',
      atMost: 100,
    },
  ];
}

async function timeSharing(page: Page, backend: Backend) {
  await page.addInitScript(watchPainted);
  await openAppAs(page, backend, 'ann', backend.url);
  const share = page.getByRole('button', { name: /^share, / }).first();
  await share.waitFor();
  // Wait until the code of the sheet has loaded.
  await page.waitForTimeout(6000);
  const heldRequest = backend.controls.planResponse('getRecommendedChats', { hold: true });
  const finishedRequest = page.waitForEvent('requestfinished', (request) =>
    Boolean(request.postData()?.includes('getRecommendedChats')),
  );
  const opened = await timeTap(share, '[role=dialog] textarea');
  await heldRequest.arrived;
  await page.waitForTimeout(1000);
  const chats = page.evaluate(() => window.paintedAt('[role=dialog] [aria-label=send]'));
  heldRequest.release();
  const { startTime, responseEnd } = (await finishedRequest).timing();
  return { opened, listed: (await chats) - (startTime + responseEnd) };
}
