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
  await expect(page.getByRole('textbox')).toBeFocused();
  await page.keyboard.type('noodle');
  await expect(page.getByText('there’s nothing to show')).toBeVisible();
  await expect(page.getByText('search something')).toHaveCount(0);
  // Whoever sees no rows hears of them.
  await expect(page.getByText('nothing found')).toHaveCount(1);
  await page.getByRole('textbox').fill('st');
  const results = page.getByRole('heading', { name: 'circle results' });
  await expect(results).toBeVisible();
  // The second of two taps finds a button that leads to the circle.
  await button(page, 'join').dblclick();
  await expect(button(page, 'joined')).toBeVisible();
  await expect(results).toBeVisible();
  expect(backend.controls.requests.of('viewCircle')).toHaveLength(0);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(button(page, 'join: street food')).toHaveCount(0);
});

test('a search that is refused can be tried again', async ({ page, backend }) => {
  await enterAs(page, backend, 'cleo');
  await discover(page);
  await button(page, 'search').click();
  await page.getByRole('textbox').fill('be');
  await expect(page.getByRole('heading', { name: 'user results' })).toBeVisible();
  for (const answer of ['circlesConnection', 'usersConnection'])
    backend.controls.next(answer, { refuse: 'Internal' });
  await page.getByRole('textbox').fill('ben');
  await button(page, 'try again').click();
  await expect(page.getByRole('button', { name: /ben/ }).first()).toBeVisible();
});

test('groups that don’t come can be asked for again', async ({ page, backend }) => {
  backend.controls.next('feedGroups', { refuse: 'Internal' });
  await enterAs(page, backend, 'cleo');
  await discover(page);
  await button(page, 'try again').click();
  await expect(page.getByRole('heading', { name: 'food' })).toBeVisible();
  backend.controls.next('feedGroups', { refuse: 'Internal' });
  await button(page, 'refresh').click();
  await expect(page.getByRole('dialog', { name: 'oops!' })).toBeVisible();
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
