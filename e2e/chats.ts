import type { Page } from '@playwright/test';

/** Opens a section of the "Chat" tab. Call it on the main page. */
export async function showChats(page: Page, section: 'chat feed' | 'my circles' | 'Dms' = 'Dms') {
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await page.getByRole('tab', { name: section }).click();
}

export const message = (page: Page, text: string | RegExp) =>
  page.getByRole('article').filter({ hasText: text });

export async function sendMessage(page: Page, text: string) {
  const field = page.getByRole('textbox', { name: 'write a message' });
  await field.fill(text);
  // Not `page.keyboard`, because a sheet that opens at this moment would receive the key.
  await field.press('Enter');
}
