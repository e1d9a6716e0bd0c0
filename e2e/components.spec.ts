import type { Page } from '@playwright/test';
import { findCutTexts } from './findCutTexts.ts';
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
        cut.push(...(await page.evaluate(findCutTexts, true)).map((text) => `${group}: ${text}`));
      }
      expect(cut).toEqual([]);
    });
  }
}

test.describe('in a language with long words', () => {
  test.use({ locale: 'de', viewport: { width: 360, height: 844 } });

  test('none is broken in two', async ({ page }) => {
    await page.goto('/components');
    await expect(page.locator('html')).toHaveAttribute('lang', 'de');
    const broken = [];
    for (const group of await groups(page)) {
      await page.getByRole('tab', { name: group, exact: true }).first().click();
      await page.waitForTimeout(100);
      broken.push(...(await page.evaluate(findBrokenWords)).map((word) => `${group}: ${word}`));
    }
    expect(broken).toEqual([]);
  });
});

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

/** Runs in the page: words that begin on one line and end on the next. */
function findBrokenWords(): string[] {
  const broken = [];
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const text = texts.currentNode;
    if (!text.parentElement!.checkVisibility()) continue;
    for (const { 0: word, index } of text.textContent!.matchAll(/(?<!\S)\p{L}+(?!\S)/gu)) {
      const range = document.createRange();
      range.setStart(text, index);
      range.setEnd(text, index + word.length);
      const lines = new Set([...range.getClientRects()].map(({ top }) => Math.round(top)));
      if (lines.size > 1) broken.push(word);
    }
  }
  return broken;
}
