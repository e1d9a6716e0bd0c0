import type { Page } from '@playwright/test';

/** Swipes the posts on the screen on, one by one. */
export async function swipeOn(page: Page, posts = 1) {
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(width / 2, height / 2);
  for (let i = 0; i < posts; i++) {
    await page.mouse.wheel(0, height * 0.6);
    // The pager glides to the next post.
    await page.waitForTimeout(600);
  }
}
