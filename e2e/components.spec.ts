import type { Page } from '@playwright/test';
import { expect, test } from './fixtures.ts';

async function groups(page: Page): Promise<string[]> {
  const tabs = page.getByRole('tablist').first().getByRole('tab');
  await tabs.first().waitFor();
  return tabs.allTextContents();
}

for (const width of [360, 390, 428]) {
  for (const texts of ['normal', 'long']) {
    test(`no part leaves its box at ${width} points with ${texts} texts`, async ({ page }) => {
      await page.setViewportSize({ width, height: 844 });
      await page.goto(`/components${texts === 'long' ? '?long' : ''}`);
      const cut = [];
      for (const group of await groups(page)) {
        await page.getByRole('tab', { name: group, exact: true }).first().click();
        await page.waitForTimeout(100);
        cut.push(...(await page.evaluate(findCutTexts)).map((text) => `${group}: ${text}`));
      }
      expect(cut).toEqual([]);
    });
  }
}

/** Runs in the page: texts that stick out of what clips them, where neither dots, scrolling nor moving help. */
function findCutTexts(): string[] {
  const cut = [];
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const element = texts.currentNode.parentElement!;
    if (!element.checkVisibility({ opacityProperty: true }) || element.closest('style, noscript')) continue;
    const range = document.createRange();
    range.selectNodeContents(texts.currentNode);
    let { left, right } = range.getBoundingClientRect();
    for (let box: Element | null = element; box; box = box.parentElement) {
      const { overflowX, textOverflow } = getComputedStyle(box);
      if (overflowX === 'auto' || overflowX === 'scroll' || box.getAnimations().length > 0) break;
      if (overflowX === 'visible') continue;
      const edge = box.getBoundingClientRect();
      if (textOverflow === 'ellipsis') ({ left, right } = edge);
      if (left >= edge.left - 1 && right <= edge.right + 1) continue;
      cut.push(texts.currentNode.textContent!.slice(0, 60));
      break;
    }
  }
  return cut;
}

test('the keyboard reaches everything that can be tapped, and each thing has a name', async ({ page }) => {
  await page.goto('/components');
  const missed = [];
  for (const group of await groups(page)) {
    await page.getByRole('tab', { name: group, exact: true }).first().click();
    await page.waitForTimeout(100);
    missed.push(...(await page.evaluate(findUnreachable)).map((what) => `${group}: ${what}`));
  }
  expect(missed).toEqual([]);
});

/** Runs in the page: what shows a hand under the mouse, but has no stop for the Tab key or nothing to call it by. */
function findUnreachable(): string[] {
  const missed = [];
  for (const element of document.querySelectorAll<HTMLElement>('body *')) {
    if (getComputedStyle(element).cursor !== 'pointer' || element.closest('[aria-hidden=true]')) continue;
    const control = element.closest<HTMLElement>('[tabindex="0"], button, input, textarea, a[href]');
    const name =
      control &&
      (control.ariaLabel || control.textContent || control.title || control.getAttribute('placeholder'));
    if (!control) missed.push(`no stop: ${element.outerHTML.slice(0, 150)}`);
    else if (!name) missed.push(`no name: ${element.outerHTML.slice(0, 150)}`);
  }
  return missed;
}
