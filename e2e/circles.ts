import type { Page } from '@playwright/test';
import { button } from './fixtures.ts';

/** Ann's private circle, which several scenarios contain. */
export const cabin = '/c/the%20lindqvist%20cabin';

/** Starts on the circle's page. */
export async function openCircleSettings(page: Page, entry: string) {
  await button(page, 'circle settings').click();
  // Not exact, because each label starts with an emoji.
  await page.getByRole('button', { name: entry }).click();
}
