import type { Locator } from '@playwright/test';

declare global {
  interface Window {
    tappedAt: number;
    /** When such an element with this text was painted, in milliseconds that all pages share. */
    paintedAt: (selector: string, text?: string) => Promise<number>;
  }
}

/** Runs in the page, and lets it tell when it was tapped and when something was painted. */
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
        // The frame that shows it ends after this callback.
        requestAnimationFrame(() => setTimeout(() => resolve(performance.timeOrigin + performance.now())));
      };
      const watcher = new MutationObserver(look);
      watcher.observe(document, { childList: true, subtree: true, characterData: true });
      look();
    });
}

/** How long a tap takes until what it brings is painted, in a page with `watchPainted`. */
export async function timeTap(tapped: Locator, selector: string, text?: string): Promise<number> {
  const page = tapped.page();
  const painted = page.evaluate((wanted) => window.paintedAt(...wanted), [selector, text] as const);
  await tapped.click();
  return (await painted) - (await page.evaluate(() => window.tappedAt));
}
