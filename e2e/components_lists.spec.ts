import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures';

test.beforeEach(async ({ page }) => {
  await page.goto('/components/lists');
  await expect(page.getByTestId('list').getByText('row 1', { exact: true })).toBeVisible();
});

/** Turns the wheel over a list, a turn each 30 ms. */
async function wheel(page: Page, list: Locator, turns: number, distance: number) {
  await list.hover();
  for (let turn = 0; turn < turns; turn += 1) {
    await page.mouse.wheel(0, distance);
    await page.waitForTimeout(30);
  }
}

test('a fling past the end asks for one page, and the list goes on when it comes', async ({ page }) => {
  await wheel(page, page.getByTestId('list'), 15, 200);
  await expect(page.getByText('List, refreshable: 2 requests')).toBeVisible();
  await expect(page.getByTestId('list').getByText('row 22', { exact: true })).toBeVisible();
});

test('a slow machine asks for no more pages than others', async ({ page }) => {
  const machine = await page.context().newCDPSession(page);
  await machine.send('Emulation.setCPUThrottlingRate', { rate: 8 });
  await page.reload();
  await page.getByTestId('list').getByText('row 1', { exact: true }).waitFor();
  await page.waitForTimeout(2000);
  await expect(page.getByText('List, refreshable: 1 requests')).toBeVisible();
});

test('a refused page is asked for again with the next turn of the wheel, not without end', async ({
  page,
}) => {
  const list = page.getByTestId('refused list');
  // All the way at once: a turn that comes after the refusal asks again.
  await wheel(page, list, 1, 1500);
  await expect(list.getByRole('button', { name: 'try again' })).toBeVisible();
  await page.waitForTimeout(500);
  await expect(page.getByText('List whose second page is refused once: 2 requests')).toBeVisible();

  await wheel(page, list, 1, 20);
  await expect(page.getByText('List whose second page is refused once: 3 requests')).toBeVisible();
  await expect(list.getByText('row 21', { exact: true })).toBeVisible();
});

test('a list keeps its place when a row comes in above, and shows its start after a refresh', async ({
  page,
}) => {
  const list = page.getByTestId('list');
  await wheel(page, list, 2, 200);
  const row = list.getByText('row 12', { exact: true });
  await page.waitForTimeout(300);
  const before = await row.boundingBox();
  await page.getByRole('button', { name: 'a new row above' }).click();
  await expect.poll(() => list.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(440);
  expect(await row.boundingBox()).toEqual(before);

  await wheel(page, list, 5, -200);
  await list.getByRole('button', { name: 'refresh' }).click();
  await expect(list.getByText('row new', { exact: false })).toHaveCount(0);
  await expect(list.getByText('row 1', { exact: true })).toBeVisible();
});

test('the pager stops at each page, and stays there while more come', async ({ page }) => {
  const pager = page.getByTestId('pager');
  await pager.scrollIntoViewIfNeeded();
  await expect(pager.getByText('page 1', { exact: true })).toBeInViewport();
  await wheel(page, pager, 1, 250);
  await expect(pager.getByText('page 2', { exact: true })).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('One to a screen: 1 requests')).toBeVisible();
});
