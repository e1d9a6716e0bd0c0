import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures';

test.beforeEach(async ({ page }) => {
  await page.goto('/components/lists');
  await expect(page.getByTestId('list').getByText('row 1', { exact: true })).toBeVisible();
});

/** Turns the mouse wheel over a list, every 30 ms. */
async function turnWheel(page: Page, list: Locator, turns: number, distance: number) {
  await list.hover();
  for (let turn = 0; turn < turns; turn += 1) {
    await page.mouse.wheel(0, distance);
    await page.waitForTimeout(30);
  }
}

test('scrolling fast past the end of a list loads one more page, not several', async ({ page }) => {
  await turnWheel(page, page.getByTestId('list'), 15, 200);
  await expect(page.getByText('List, refreshable: 2 requests')).toBeVisible();
  await expect(page.getByTestId('list').getByText('row 22', { exact: true })).toBeVisible();
});

test('a list on a slow device loads only its first page at the start', async ({ page }) => {
  const cdpSession = await page.context().newCDPSession(page);
  await cdpSession.send('Emulation.setCPUThrottlingRate', { rate: 8 });
  await page.reload();
  await page.getByTestId('list').getByText('row 1', { exact: true }).waitFor();
  await page.waitForTimeout(2000);
  await expect(page.getByText('List, refreshable: 1 requests')).toBeVisible();
});

test('a page that failed to load is requested again on the next scroll, not in a loop', async ({ page }) => {
  const list = page.getByTestId('refused list');
  // Only one turn of the wheel, because another turn after the failure would already retry.
  await turnWheel(page, list, 1, 1500);
  await expect(list.getByRole('button', { name: 'try again' })).toBeVisible();
  await page.waitForTimeout(500);
  await expect(page.getByText('List whose second page is refused once: 2 requests')).toBeVisible();

  await turnWheel(page, list, 1, 20);
  await expect(page.getByText('List whose second page is refused once: 3 requests')).toBeVisible();
  await expect(list.getByText('row 21', { exact: true })).toBeVisible();
});

test('a list keeps its scroll position when a row is added above, and a refresh shows its start', async ({
  page,
}) => {
  const list = page.getByTestId('list');
  await turnWheel(page, list, 2, 200);
  const row = list.getByText('row 12', { exact: true });
  await page.waitForTimeout(300);
  const positionBefore = await row.boundingBox();
  await page.getByRole('button', { name: 'a new row above' }).click();
  await expect.poll(() => list.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(440);
  expect(await row.boundingBox()).toEqual(positionBefore);

  await turnWheel(page, list, 5, -200);
  await list.getByRole('button', { name: 'refresh' }).click();
  await expect(list.getByText('row new', { exact: false })).toHaveCount(0);
  await expect(list.getByText('row 1', { exact: true })).toBeVisible();
});

test('the pager stops at each page and stays there while more pages load', async ({ page }) => {
  const pager = page.getByTestId('pager');
  await pager.scrollIntoViewIfNeeded();
  await expect(pager.getByText('page 1', { exact: true })).toBeInViewport();
  await turnWheel(page, pager, 1, 250);
  await expect(pager.getByText('page 2', { exact: true })).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('One to a screen: 1 requests')).toBeVisible();
});
