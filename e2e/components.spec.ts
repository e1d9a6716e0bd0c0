import type { Page } from '@playwright/test';
import { findClippedTexts } from './findClippedTexts.ts';
import { findLowContrastTexts } from './findLowContrastTexts.ts';
import { expect, test } from './fixtures.ts';

/** Runs `find` in the page for each tab of the component gallery. */
async function findInEachTab(page: Page, find: (mayEndInDots: boolean) => string[]): Promise<string[]> {
  await page.getByRole('tablist').first().getByRole('tab').first().waitFor();
  return page.evaluate(`(${searchAllTabs.toString()})(${find.toString()})`);
}

/** Runs in the page, because so many single Playwright calls would take several times as long. */
async function searchAllTabs(find: (mayEndInDots: boolean) => string[]) {
  const problems = [];
  const tabs = document.querySelector('[role=tablist]')!.querySelectorAll<HTMLElement>('[role=tab]');
  for (const tab of tabs) {
    tab.click();
    while (tab.ariaSelected !== 'true') await new Promise(requestAnimationFrame);
    // Some components measure themselves and render again.
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
    problems.push(...find(true).map((problem) => `${tab.textContent}: ${problem}`));
  }
  return problems;
}

for (const width of [360, 390, 428]) {
  for (const texts of ['normal', 'long']) {
    test(`no component cuts off text at a width of ${width} with ${texts} texts`, async ({ page }) => {
      await page.setViewportSize({ width, height: 844 });
      await page.goto(`/components${texts === 'long' ? '?long' : ''}`);
      expect(await findInEachTab(page, findClippedTexts)).toEqual([]);
    });
  }
}

test.describe('in a language with long words', () => {
  test.use({ locale: 'pt', viewport: { width: 360, height: 844 } });

  test('no word is broken across two lines', async ({ page }) => {
    await page.goto('/components');
    await expect(page.locator('html')).toHaveAttribute('lang', 'pt');
    expect(await findInEachTab(page, findBrokenWords)).toEqual([]);
  });
});

test.describe('in a window that is tall enough to show everything', () => {
  test.use({ viewport: { width: 390, height: 6000 }, contextOptions: { reducedMotion: 'reduce' } });

  test('all texts have enough contrast', async ({ page }) => {
    await page.goto('/components');
    expect(await findInEachTab(page, findLowContrastTexts)).toEqual([]);
  });
});

test('the component gallery shows a loading indicator until its code has loaded', async ({ page }) => {
  const { promise: codeReleased, resolve: releaseCode } = Promise.withResolvers<void>();
  await page.route(/ComponentsPage/, async (route) => {
    await codeReleased;
    await route.continue();
  });
  await page.goto('/components', { waitUntil: 'commit' });
  await page.getByRole('progressbar').waitFor();
  releaseCode();
  await page.getByRole('tablist').first().waitFor();
});

test('every tappable element can be reached by keyboard and has an accessible name', async ({ page }) => {
  await page.goto('/components');
  expect(await findInEachTab(page, findUnreachableElements)).toEqual([]);
});

/** Runs in the page. Returns clickable elements that Tab doesn't reach or that have no accessible name. */
function findUnreachableElements(): string[] {
  const unreachable = [];
  for (const element of document.querySelectorAll<HTMLElement>('body *')) {
    if (getComputedStyle(element).cursor !== 'pointer' || element.closest('[aria-hidden=true]')) continue;
    const control = element.closest<HTMLElement>('[tabindex="0"], button, input, textarea, a[href]');
    // Some controls react to taps on their label or the area around them. These need no keyboard focus.
    const surroundingArea = element.closest('[role=presentation]');
    if (!control && surroundingArea?.parentElement?.querySelector('[tabindex="0"], input, textarea'))
      continue;
    const name =
      control &&
      (control.ariaLabel || control.textContent || control.title || control.getAttribute('placeholder'));
    if (!control) unreachable.push(`not focusable: ${element.outerHTML.slice(0, 150)}`);
    else if (!name) unreachable.push(`no accessible name: ${element.outerHTML.slice(0, 150)}`);
  }
  return unreachable;
}

/** Runs in the page. Returns words that are broken across two lines. */
function findBrokenWords(): string[] {
  const brokenWords = [];
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const text = texts.currentNode;
    const element = text.parentElement!;
    // Text for screen readers has no width.
    if (!element.checkVisibility() || element.offsetWidth <= 1) continue;
    for (const { 0: word, index } of text.textContent!.matchAll(/(?<!\S)\p{L}+(?!\S)/gu)) {
      const range = document.createRange();
      range.setStart(text, index);
      range.setEnd(text, index + word.length);
      const lines = new Set([...range.getClientRects()].map(({ top }) => Math.round(top)));
      if (lines.size > 1) brokenWords.push(word);
    }
  }
  return brokenWords;
}
