import type { Page } from '@playwright/test';
import { someCircles } from '../backend/src/features/circles/sample/someCircles.ts';
import { manyGroups } from '../backend/src/features/feeds/sample/manyGroups.ts';
import { button, enterAs, expect, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: someCircles } });

const discover = (page: Page) => page.getByRole('tab', { name: 'Discover' }).click();

test('whoever joins a circle that they found is a member on its posts too', async ({ page, backend }) => {
  await enterAs(page, backend, 'cleo');
  await expect(button(page, 'join: street food').first()).toBeVisible();
  await discover(page);
  await button(page, 'search').click();
  await page.keyboard.type('noodle');
  await expect(page.getByText('there’s nothing to show')).toBeVisible();
  await page.getByRole('textbox').fill('st');
  await expect(page.getByRole('heading', { name: 'circle results' })).toBeVisible();
  await button(page, 'join').click();
  await expect(button(page, 'joined')).toBeVisible();
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(button(page, 'join: street food')).toHaveCount(0);
});

test('a search that is refused says so and goes on no longer', async ({ page, backend }) => {
  await enterAs(page, backend, 'cleo');
  await discover(page);
  await button(page, 'search').click();
  await page.getByRole('textbox').fill('be');
  await expect(page.getByRole('heading', { name: 'user results' })).toBeVisible();
  for (const answer of ['circlesConnection', 'usersConnection'])
    backend.controls.next(answer, { refuse: 'Internal' });
  await page.getByRole('textbox').fill('ben');
  await expect(page.getByRole('dialog', { name: 'oops!' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('progressbar')).toHaveCount(0);
});

test('groups that don’t come can be asked for again', async ({ page, backend }) => {
  backend.controls.next('feedGroups', { refuse: 'Internal' });
  await enterAs(page, backend, 'cleo');
  await discover(page);
  await button(page, 'try again').click();
  await expect(page.getByRole('heading', { name: 'food' })).toBeVisible();
});

test.describe('with many circles', () => {
  test.use({ backendOptions: { scenario: manyGroups } });

  test('the keyboard reaches the search, and all circles behind "view all"', async ({ page, backend }) => {
    await enterAs(page, backend, 'ann');
    await discover(page);
    await button(page, 'view all').first().press('Enter');
    await expect(page.getByRole('heading', { name: 'explore new circles 🤩' })).toBeVisible();
    await button(page, 'search').last().focus();
    await page.keyboard.press('Tab');
    await expect(button(page, 'search').last()).not.toBeFocused();
    await button(page, /paper swap/)
      .first()
      .click();
    await expect(page.getByRole('heading', { name: 'paper swap' })).toBeVisible();
  });
});
