import type { Page } from '@playwright/test';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { button, enterAs, expect, heading, test } from './fixtures.ts';
import { getSetUp, openLandingPage, signIn, signOut } from './signingIn.ts';

test.use({ backendOptions: { scenario: somePosts } });

const home = (page: Page) => page.getByRole('tab', { name: 'Home' });

/** From the feed to a post, on to the profile of who wrote it, and there the page is loaded anew. */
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

test('after a reload the browser’s buttons lead through the pages from before it', async ({
  page,
  backend,
}) => {
  const post = page.getByText('second bowl. no regrets').filter({ visible: true });
  await enterAs(page, backend, 'ann');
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
  await expect(home(page)).toBeVisible();
  await page.goForward();
  await expect(post).toBeInViewport();
  await page.goForward();
  await expect(button(page, 'Follow')).toBeVisible();
});

test('after a reload the page’s own way back leads there too', async ({ page, backend }) => {
  await enterAs(page, backend, 'ann');
  await reloadOnProfile(page);
  await button(page, 'back').dblclick();
  await expect(page).toHaveURL(/\/p\/photo00001$/);
  await expect(page.getByText('second bowl. no regrets').filter({ visible: true })).toBeInViewport();
  await button(page, 'back').click();
  await expect(home(page)).toBeVisible();
  // The browser's own buttons go on from there.
  await page.goForward();
  await expect(page).toHaveURL(/\/p\/photo00001$/);
  await page.goForward();
  await expect(button(page, 'Follow')).toBeVisible();
});

test('a link outlives a reload on the way in, and not the sign-out', async ({ page, backend }) => {
  await openLandingPage(page, '/p/text000001');
  await expect(button(page, 'login')).toBeVisible();
  await page.reload();
  await signIn(page, backend, 'ann');
  await getSetUp(page);
  await expect(page.getByText('the dumpling lady waved')).toBeInViewport();
  await button(page, 'back').click();
  await signOut(page);
  await signIn(page, backend, 'ben');
  await expect(home(page)).toBeVisible();
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/\/$/);
});

test('a link to a name opens its page at once, which doesn’t come back to whoever has left it', async ({
  page,
  backend,
}) => {
  const slow = backend.controls.next('getCircleByName', { hold: true });
  await enterAs(page, backend, 'ann', '/c/street%20food');
  await slow.arrived;
  await expect(heading(page, 'street food')).toBeVisible();
  await button(page, 'back').click();
  slow.release();
  await expect(home(page)).toBeVisible();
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
