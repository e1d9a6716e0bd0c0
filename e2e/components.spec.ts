import type { Page } from '@playwright/test';
import { findCutTexts } from './findCutTexts.ts';
import { findPaleTexts } from './findPaleTexts.ts';
import { expect, test } from './fixtures.ts';

/** Shows each group of parts, and tells what `find`, which runs in the page, finds there. */
async function findInEachGroup(page: Page, find: (mayEndInDots: boolean) => string[]): Promise<string[]> {
  await page.getByRole('tablist').first().getByRole('tab').first().waitFor();
  return page.evaluate(`(${lookThroughGroups.toString()})(${find.toString()})`);
}

/** Runs in the page: from outside, each of the many steps would take several times as long. */
async function lookThroughGroups(find: (mayEndInDots: boolean) => string[]) {
  const found = [];
  const tabs = document.querySelector('[role=tablist]')!.querySelectorAll<HTMLElement>('[role=tab]');
  for (const tab of tabs) {
    tab.click();
    while (tab.ariaSelected !== 'true') await new Promise(requestAnimationFrame);
    // Some parts measure themselves once they are drawn, and draw again.
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
    found.push(...find(true).map((what) => `${tab.textContent}: ${what}`));
  }
  return found;
}

for (const width of [360, 390, 428]) {
  for (const texts of ['normal', 'long']) {
    test(`no part leaves its box at ${width} points with ${texts} texts`, async ({ page }) => {
      await page.setViewportSize({ width, height: 844 });
      await page.goto(`/components${texts === 'long' ? '?long' : ''}`);
      expect(await findInEachGroup(page, findCutTexts)).toEqual([]);
    });
  }
}

test.describe('in a language with long words', () => {
  test.use({ locale: 'pt', viewport: { width: 360, height: 844 } });

  test('none is broken in two', async ({ page }) => {
    await page.goto('/components');
    await expect(page.locator('html')).toHaveAttribute('lang', 'pt');
    expect(await findInEachGroup(page, findBrokenWords)).toEqual([]);
  });
});

test.describe('as high as all that there is', () => {
  test.use({ viewport: { width: 390, height: 6000 }, contextOptions: { reducedMotion: 'reduce' } });

  test('no text is too pale to read', async ({ page }) => {
    await page.goto('/components');
    expect(await findInEachGroup(page, findPaleTexts)).toEqual([]);
  });
});

test('the parts also show when their code is late', async ({ page }) => {
  const { promise: loaderSeen, resolve: seen } = Promise.withResolvers<void>();
  await page.route(/ComponentsPage/, async (route) => {
    await loaderSeen;
    await route.continue();
  });
  await page.goto('/components', { waitUntil: 'commit' });
  await page.getByRole('progressbar').waitFor();
  seen();
  await page.getByRole('tablist').first().waitFor();
});

test('the keyboard reaches everything that can be tapped, and each thing has a name', async ({ page }) => {
  await page.goto('/components');
  expect(await findInEachGroup(page, findUnreachable)).toEqual([]);
});

/** Runs in the page: what shows a hand under the mouse, but has no stop for the Tab key or nothing to call it by. */
function findUnreachable(): string[] {
  const missed = [];
  for (const element of document.querySelectorAll<HTMLElement>('body *')) {
    if (getComputedStyle(element).cursor !== 'pointer' || element.closest('[aria-hidden=true]')) continue;
    const control = element.closest<HTMLElement>('[tabindex="0"], button, input, textarea, a[href]');
    // The area around some controls, or the label beside one, answers fingers with what the control does.
    const area = element.closest('[role=presentation]');
    if (!control && area?.parentElement?.querySelector('[tabindex="0"], input, textarea')) continue;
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
    const element = text.parentElement!;
    // Words that only screen readers tell have no width.
    if (!element.checkVisibility() || element.offsetWidth <= 1) continue;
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
