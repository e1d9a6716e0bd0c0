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
      const check = () => {
        const found = [...document.querySelectorAll(selector)];
        if (!found.some(({ textContent }) => textContent.includes(text))) return;
        observer.disconnect();
        // The browser paints the element after this callback.
        requestAnimationFrame(() => setTimeout(() => resolve(performance.timeOrigin + performance.now())));
      };
      const observer = new MutationObserver(check);
      observer.observe(document, { childList: true, subtree: true, characterData: true });
      check();
    });
}

/** Returns the milliseconds from a tap until the element that it opens is painted. The page needs `watchPainted`. */
export async function timeTap(button: Locator, selector: string, text?: string): Promise<number> {
  const page = button.page();
  const painted = page.evaluate((wanted) => window.paintedAt(...wanted), [selector, text] as const);
  await button.click();
  return (await painted) - (await page.evaluate(() => window.tappedAt));
}
