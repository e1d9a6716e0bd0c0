import type { Page } from '@playwright/test';
import { type Backend, startBackend } from '../backend/src/server.ts';
import { enterAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Figure, median } from './tools/figures.ts';

const runs = 5;

/** The share sheet of a post, on a processor four times slower. */
export async function measure(): Promise<Figure[]> {
  const backend = await startBackend({ webRoot });
  const opened: number[] = [];
  const listed: number[] = [];
  for (let run = 0; run < runs; run++) {
    const times = await visit(4, ({ page }) => timeSharing(page, backend));
    opened.push(times.opened);
    listed.push(times.listed);
  }
  await backend.close();
  return [
    { what: 'from the tap on "share" to the sheet', value: median(opened), unit: 'ms', atMost: 100 },
    { what: 'from the answer to the chats in it', value: median(listed), unit: 'ms', atMost: 100 },
  ];
}

async function timeSharing(page: Page, backend: Backend) {
  await enterAs(page, backend, 'ann', backend.url);
  const share = page.getByRole('button', { name: /^share, / }).first();
  await share.waitFor();
  // By then the code of the sheet is there.
  await page.waitForTimeout(6000);
  const held = backend.controls.next('getRecommendedChats', { hold: true });
  const answer = page.waitForEvent('requestfinished', (request) =>
    Boolean(request.postData()?.includes('getRecommendedChats')),
  );
  const sheet = page.evaluate(timeOf, '[role=dialog] textarea');
  await share.click();
  const { since, at } = await sheet;
  await held.arrived;
  await page.waitForTimeout(1000);
  const chats = page.evaluate(timeOf, '[role=dialog] [aria-label=send]');
  held.release();
  const { startTime, responseEnd } = (await answer).timing();
  const timeOrigin = await page.evaluate(() => performance.timeOrigin);
  return { opened: at - since, listed: timeOrigin + (await chats).at - (startTime + responseEnd) };
}

/** Runs in the page: when an element was on the screen, and when the last tap before it was. */
const timeOf = (selector: string) =>
  new Promise<{ since: number; at: number }>((resolve) => {
    let since = 0;
    document.addEventListener('click', ({ timeStamp }) => (since = timeStamp), true);
    const watcher = new MutationObserver(() => {
      if (!document.querySelector(selector)) return;
      watcher.disconnect();
      // The frame that shows it ends after this callback.
      requestAnimationFrame(() => setTimeout(() => resolve({ since, at: performance.now() })));
    });
    watcher.observe(document, { subtree: true, childList: true });
  });
