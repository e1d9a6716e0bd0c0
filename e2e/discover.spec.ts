import type { Page } from '@playwright/test';
import { someCircles } from '../backend/src/features/circles/sample/someCircles.ts';
import { manyGroups } from '../backend/src/features/feeds/sample/manyGroups.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: someCircles } });

const openDiscoverTab = (page: Page) => page.getByRole('tab', { name: 'Discover' }).click();

test('joining a circle in the search results also updates its posts in the feed', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'cleo');
  await expect(button(page, 'join: street food').first()).toBeVisible();
  await openDiscoverTab(page);
  await button(page, 'search').click();
  await expect(page.getByRole('textbox')).toBeFocused();
  await page.keyboard.type('noodle');
  await expect(page.getByText('there’s nothing to show')).toBeVisible();
  await expect(page.getByText('search something')).toHaveCount(0);
  // Announced to screen readers.
  await expect(page.getByText('nothing found')).toHaveCount(1);
  await page.getByRole('textbox').fill('st');
  const results = page.getByRole('heading', { name: 'circle results' });
  await expect(results).toBeVisible();
  // The second tap hits the new button, which opens the circle. It must be ignored.
  await button(page, 'join').dblclick();
  await expect(button(page, 'joined')).toBeVisible();
  await expect(results).toBeVisible();
  expect(backend.controls.requests.of('viewCircle')).toHaveLength(0);
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(button(page, 'join: street food')).toHaveCount(0);
});

test('the browser’s back button leads from a search that stayed open to its tab and the first tab', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'cleo');
  await openDiscoverTab(page);
  await button(page, 'search').click();
  await expect(page.getByRole('textbox')).toBeFocused();
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page).toHaveTitle('Ombrel');
  await openDiscoverTab(page);
  await expect(page).toHaveTitle(/^search/);
  await page.goBack();
  await expect(page).toHaveTitle(/^Discover/);
  await page.goBack();
  await expect(page).toHaveTitle('Ombrel');
});

test('a failed search can be retried', async ({ page, backend }) => {
  await openAppAs(page, backend, 'cleo');
  await openDiscoverTab(page);
  await button(page, 'search').click();
  await page.getByRole('textbox').fill('be');
  await expect(page.getByRole('heading', { name: 'user results' })).toBeVisible();
  for (const operation of ['circlesConnection', 'usersConnection'])
    backend.controls.planResponse(operation, { refuse: 'Internal' });
  await page.getByRole('textbox').fill('ben');
  await button(page, 'try again').click();
  await expect(page.getByRole('button', { name: /ben/ }).first()).toBeVisible();
});

test('groups of circles that failed to load can be retried', async ({ page, backend }) => {
  backend.controls.planResponse('feedGroups', { refuse: 'Internal' });
  await openAppAs(page, backend, 'cleo');
  await openDiscoverTab(page);
  await button(page, 'try again').click();
  await expect(page.getByRole('heading', { name: 'food' })).toBeVisible();
  backend.controls.planResponse('feedGroups', { refuse: 'Internal' });
  await button(page, 'refresh').click();
  await expect(page.getByRole('dialog', { name: 'oops!' })).toBeVisible();
});

test.describe('with many circles', () => {
  test.use({ backendOptions: { scenario: manyGroups } });

  test('the search and the list of all circles can be opened with the keyboard', async ({
    page,
    backend,
  }) => {
    await openAppAs(page, backend, 'ann');
    await openDiscoverTab(page);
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
