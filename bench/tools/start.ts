import type { Page } from '@playwright/test';

declare global {
  interface Window {
    /** When the awaited element was painted, in milliseconds after the start of the navigation. */
    elementPaintedAt?: number;
  }
}

/**
 * Measures how long a page takes until an element is visible and the splash screen is gone. An image element counts
 * only once its picture has loaded.
 */
export async function timeStart(page: Page, selector: string, open: () => Promise<unknown>) {
  await page.addInitScript((awaited) => {
    const check = () => {
      const element = document.querySelector(awaited);
      if (!element || document.getElementById('splash') || window.elementPaintedAt) return;
      if (element instanceof HTMLImageElement && !(element.complete && element.naturalWidth > 0)) return;
      observer.disconnect();
      // The browser paints the element after this callback.
      requestAnimationFrame(() => setTimeout(() => (window.elementPaintedAt ??= performance.now())));
    };
    const observer = new MutationObserver(check);
    observer.observe(document, { childList: true, subtree: true });
    document.addEventListener('load', check, true);
  }, selector);
  await open();
  const times = await page.waitForFunction(() => {
    const painted = performance.getEntriesByName('first-paint')[0]?.startTime;
    return painted && window.elementPaintedAt && { painted, shown: window.elementPaintedAt };
  });
  return (await times.jsonValue()) as { painted: number; shown: number };
}
