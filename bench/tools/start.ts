import type { Page } from '@playwright/test';

declare global {
  interface Window {
    /** When the awaited element was on the screen, in milliseconds after the navigation began. */
    stoodAt?: number;
  }
}

/**
 * Times how long an address takes until an element is on the screen with nothing over it. One whose selector ends with
 * "img" has to show its picture.
 */
export async function timeStart(page: Page, selector: string, open: () => Promise<unknown>) {
  await page.addInitScript((awaited) => {
    const look = () => {
      const element = document.querySelector(awaited);
      if (!element || document.getElementById('splash') || window.stoodAt) return;
      if (element instanceof HTMLImageElement && !(element.complete && element.naturalWidth > 0)) return;
      watcher.disconnect();
      // The frame that shows it ends after this callback.
      requestAnimationFrame(() => setTimeout(() => (window.stoodAt ??= performance.now())));
    };
    const watcher = new MutationObserver(look);
    watcher.observe(document, { childList: true, subtree: true });
    document.addEventListener('load', look, true);
  }, selector);
  await open();
  const times = await page.waitForFunction(() => {
    const painted = performance.getEntriesByName('first-paint')[0]?.startTime;
    return painted && window.stoodAt && { painted, stood: window.stoodAt };
  });
  return (await times.jsonValue()) as { painted: number; stood: number };
}
