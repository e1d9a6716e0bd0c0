import type { Page } from '@playwright/test';
import { button } from './fixtures.ts';

/** Ann's private circle in several scenarios. */
export const cabin = '/c/the%20lindqvist%20cabin';

/** An entry of a circle's settings, from the circle's page. */
export async function openCircleSettings(page: Page, entry: string) {
  await button(page, 'circle settings').click();
  // An emoji stands before each entry.
  await page.getByRole('button', { name: entry }).click();
}
