import type { Page } from '@playwright/test';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { button, expect, heading, openAppAs, test } from './fixtures.ts';
import { answerPermissionsPage, openLandingPage, signIn, signOut } from './signingIn.ts';

test.use({ backendOptions: { scenario: somePosts } });

const homeTab = (page: Page) => page.getByRole('tab', { name: 'Home' });

/** Opens a post, then its author's profile, and reloads there. */
async function reloadOnProfile(page: Page) {
  await button(page, /^Comments/)
    .first()
    .click();
  await expect(page).toHaveURL(/\/p\/photo00001$/);
  await button(page, 'ben').first().click();
  await expect(button(page, 'Follow')).toBeVisible();
  await page.reload();
  await expect(button(page, 'Follow')).toBeVisible();
}

test('after a reload, the browser’s back and forward buttons lead through the earlier pages', async ({
  page,
  backend,
}) => {
  const post = page.getByText('second bowl. no regrets').filter({ visible: true });
  await openAppAs(page, backend, 'ann');
  await reloadOnProfile(page);
  await button(page, 'more options').first().click();
  const sheet = page.getByRole('dialog');
  await expect(sheet).toBeVisible();
  await page.goBack();
  await expect(sheet).toHaveCount(0);
  await expect(button(page, 'Follow')).toBeVisible();

  await page.goBack();
  await expect(page).toHaveURL(/\/p\/photo00001$/);
  await expect(post).toBeInViewport();
  await page.reload();
  await expect(post).toBeInViewport();
  await page.goBack();
  await expect(homeTab(page)).toBeVisible();
  await page.goForward();
  await expect(post).toBeInViewport();
  await page.goForward();
  await expect(button(page, 'Follow')).toBeVisible();
});

test('after a reload, the app’s own back button leads to the earlier pages', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await reloadOnProfile(page);
  await button(page, 'back').dblclick();
  await expect(page).toHaveURL(/\/p\/photo00001$/);
  await expect(page.getByText('second bowl. no regrets').filter({ visible: true })).toBeInViewport();
  await button(page, 'back').click();
  await expect(homeTab(page)).toBeVisible();
  // The browser's forward button works from here.
  await page.goForward();
  await expect(page).toHaveURL(/\/p\/photo00001$/);
  await page.goForward();
  await expect(button(page, 'Follow')).toBeVisible();
});

test('a link opened while signed out opens its page after the next sign-in, but not after later ones', async ({
  page,
  backend,
}) => {
  await openLandingPage(page, '/p/text000001');
  await expect(button(page, 'login')).toBeVisible();
  await page.reload();
  await signIn(page, backend, 'ann');
  await answerPermissionsPage(page);
  await expect(page.getByText('the dumpling lady waved')).toBeInViewport();
  await button(page, 'back').click();
  await signOut(page);
  await signIn(page, backend, 'ben');
  await expect(homeTab(page)).toBeVisible();
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/\/$/);
});

test('a link to a circle opens the page before the response arrives, and a late response doesn’t reopen a closed page', async ({
  page,
  backend,
}) => {
  const slowRequest = backend.controls.planResponse('getCircleByName', { hold: true });
  await openAppAs(page, backend, 'ann', '/c/street%20food');
  await slowRequest.arrived;
  await expect(heading(page, 'street food')).toBeVisible();
  await button(page, 'back').click();
  slowRequest.release();
  await expect(homeTab(page)).toBeVisible();
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/\/$/);
  for (const [path, notice] of [
    ['/c/nowhere', 'there’s nothing to show'],
    ['/u/nobody', 'There is no user with such a name'],
  ] as const) {
    await page.goto(path);
    await expect(page.getByText(notice)).toBeVisible();
  }
  await page.goto('/u/ANN');
  await expect(button(page, 'settings')).toBeVisible();
});
