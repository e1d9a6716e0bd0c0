import type { Page } from '@playwright/test';

/** Swipes to the next post, or by several posts one at a time. */
export async function swipeForward(page: Page, posts = 1) {
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(width / 2, height / 2);
  for (let i = 0; i < posts; i++) {
    const scrollEnd = page.evaluate(waitForScrollEnd);
    await page.mouse.wheel(0, height * 0.6);
    await scrollEnd;
  }
}

/** Runs in the page. Resolves when scrolling has stopped, or if nothing moves for a second. */
export async function waitForScrollEnd() {
  const sumScrollPositions = () =>
    [...document.querySelectorAll('div')].reduce((sum, box) => sum + box.scrollTop, 0);
  const [start, startTime] = [sumScrollPositions(), performance.now()];
  let lastChange = { position: start, since: startTime };
  for (;;) {
    await new Promise((resolve) => setTimeout(resolve, 30));
    const [current, time] = [sumScrollPositions(), performance.now()];
    if (current !== lastChange.position) lastChange = { position: current, since: time };
    else if (time - lastChange.since > (current === start ? 1000 : 150)) return;
  }
}
