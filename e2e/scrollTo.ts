import { expect, type Locator } from '@playwright/test';

/** Scrolls down until a list has rendered this row, then scrolls it into view. */
export async function scrollTo(row: Locator) {
  const page = row.page();
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(width / 2, height / 2);
  // While it measures new rows, the list may render the row too early and remove it again. Then scroll on.
  await expect(async () => {
    // Checks before each turn of the wheel, because an extra turn could scroll past the row.
    for (; (await row.count()) === 0; await page.waitForTimeout(30)) await page.mouse.wheel(0, 400);
    await row.scrollIntoViewIfNeeded({ timeout: 1000 });
  }).toPass();
}
