import type { Page } from '@playwright/test';
import type { Backend } from '../../backend/src/server.ts';
import { openAppAs } from '../../e2e/fixtures.ts';

/** Opens the main page. Waits for the live connection, and for the data that the app reloads once it is connected. */
export async function enterLive(page: Page, backend: Backend, username: string) {
  await openAppAs(page, backend, username, backend.url);
  const { controls } = backend;
  while (controls.countSubscribers(controls.person(username).id) === 0) await page.waitForTimeout(100);
  await page.waitForTimeout(1000);
}
