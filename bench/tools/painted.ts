import type { Locator } from '@playwright/test';

declare global {
  interface Window {
    tappedAt: number;
    /** Resolves when an element with this text is painted, with the time in milliseconds since 1970. */
    paintedAt: (selector: string, text?: string) => Promise<number>;
  }
}

/** Runs in the page. Records the time of each tap, and defines `paintedAt`. */
export function watchPainted() {
  document.addEventListener(
    'click',
    ({ timeStamp }) => (window.tappedAt = performance.timeOrigin + timeStamp),
    true,
  );
  window.paintedAt = (selector, text = '') =>
    new Promise((resolve) => {
      const look = () => {
        const found = [...document.querySelectorAll(selector)];
        if (!found.some(({ textContent }) => textContent.includes(text))) return;
        watcher.disconnect();
        // The browser paints the element after this callback.
        requestAnimationFrame(() => setTimeout(() => resolve(performance.timeOrigin + performance.now())));
      };
      const watcher = new MutationObserver(look);
      watcher.observe(document, { childList: true, subtree: true, characterData: true });
      look();
    });
}

/** Returns the milliseconds from a tap until the element that it opens is painted. The page needs `watchPainted`. */
export async function timeTap(tapped: Locator, selector: string, text?: string): Promise<number> {
  const page = tapped.page();
  const painted = page.evaluate((wanted) => window.paintedAt(...wanted), [selector, text] as const);
  await tapped.click();
  return (await painted) - (await page.evaluate(() => window.tappedAt));
}
