import type { Locator } from '@playwright/test';

/** Turns the wheel over the middle of the page until a list has drawn a row far down, and stops there. */
export async function scrollTo(row: Locator) {
  const page = row.page();
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(width / 2, height / 2);
  // It goes on only while the row isn't there: on a slow machine another turn would lead past it.
  for (; (await row.count()) === 0; await page.waitForTimeout(30)) await page.mouse.wheel(0, 400);
  await row.scrollIntoViewIfNeeded();
}
