import type { Page } from '@playwright/test';
import { button } from './fixtures.ts';

/** Ann's private circle, which several scenarios contain. */
export const cabinPath = '/c/the%20lindqvist%20cabin';

/** Opens an entry of the circle's settings. Call it on the circle's page. */
export async function openCircleSettings(page: Page, entry: string) {
  await button(page, 'circle settings').click();
  // Not exact, because each label starts with an emoji.
  await page.getByRole('button', { name: entry }).click();
}
