import type { Page } from '@playwright/test';

/** Swipes to the next post, or by several posts one at a time. */
export async function swipeForward(page: Page, posts = 1) {
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(width / 2, height / 2);
  for (let i = 0; i < posts; i++) {
    const glide = page.evaluate(untilItHasGlided);
    await page.mouse.wheel(0, height * 0.6);
    await glide;
  }
}

/** Runs in the page. Resolves when the pager has stopped, or if nothing moves for a second. */
async function untilItHasGlided() {
  const position = () => [...document.querySelectorAll('div')].reduce((sum, box) => sum + box.scrollTop, 0);
  const [start, begun] = [position(), performance.now()];
  let last = { position: start, since: begun };
  for (;;) {
    await new Promise((resolve) => setTimeout(resolve, 30));
    const [now, time] = [position(), performance.now()];
    if (now !== last.position) last = { position: now, since: time };
    else if (time - last.since > (now === start ? 1000 : 150)) return;
  }
}
