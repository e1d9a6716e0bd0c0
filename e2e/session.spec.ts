import type { Page } from '@playwright/test';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';
import { answerPermissionsPage, openSettings, signIn, signOut } from './signingIn.ts';

test('a reload shows the main page at once, even if the back end doesn’t respond', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  const heldRequests = ['unreadChats', 'notificationGetUnreadCount'].map((name) =>
    backend.controls.planResponse(name, { hold: true, times: 9 }),
  );
  await page.route('**/remote-config', () => {});
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible({ timeout: 2000 });
  await Promise.all(heldRequests.map(({ arrived }) => arrived));
});

test('signing out deletes all tokens, and going back doesn’t reopen the app', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await signOut(page);
  const landingButton = page.getByRole('button', { name: "let's get started" });
  await expect(landingButton).toBeVisible();
  expect(await page.evaluate(() => Object.keys(localStorage).filter((key) => key.startsWith('GQL')))).toEqual(
    [],
  );
  await page.goBack().catch(() => undefined);
  await expect(page.getByRole('tab', { name: 'Inbox' })).toHaveCount(0);
  await page.goto('/');
  await expect(landingButton).toBeVisible();
});

test('signing out offline leads to the landing page', async ({ page, backend }) => {
  const landingPageCode = page.waitForResponse(/firstPages/);
  await openAppAs(page, backend, 'ann');
  await openSettings(page);
  await (await landingPageCode).finished();
  await expect(page.getByRole('button', { name: 'sign out' })).toBeVisible();
  await page.context().setOffline(true);
  await page.getByRole('button', { name: 'sign out' }).click();
  await page.getByRole('button', { name: 'yes, sign out' }).click();
  await expect(page.getByRole('button', { name: "let's get started" })).toBeVisible();
});

test.describe('on a post', () => {
  test.use({ backendOptions: { scenario: somePosts } });

  for (const noticedBy of ['through the live connection', 'by the next request']) {
    test(`a session ended by the back end and noticed ${noticedBy} leads to the landing page`, async ({
      page,
      backend,
    }) => {
      const { controls } = backend;
      const countPostRequests = () => controls.requests.of('getPost').length;
      await openAppAs(page, backend, 'ann');
      await page.getByRole('button', { name: 'comments' }).first().click();
      await expect.poll(countPostRequests).toBe(1);
      await expect.poll(() => controls.countSubscribers(controls.person('ann').id)).toBe(1);
      if (noticedBy === 'by the next request') controls.cutWebsockets({ stayDown: true });
      controls.endSessions('ann');
      if (noticedBy === 'by the next request') {
        await setVisible(page, false);
        await setVisible(page, true);
      }
      await expect(page.getByRole('button', { name: "let's get started" })).toBeVisible();
      await expect(page.getByRole('alert')).toHaveCount(0);
      // Closing a post's page reloads the post. Without a session, it must not.
      await page.waitForTimeout(300);
      expect(countPostRequests()).toBe(1);
    });
  }
});

for (const storedUser of ['{', '[]', '"x"', '{"id": 7}', '{"username": "ann"}']) {
  test(`the app starts despite the damaged stored user ${storedUser}`, async ({ page, backend }) => {
    await openAppAs(page, backend, 'ann');
    await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
    await page.evaluate((text) => localStorage.setItem('users/current_user', text), storedUser);
    await page.reload();
    const startPage = page
      .getByRole('tab', { name: 'Home' })
      .or(page.getByRole('button', { name: "let's get started" }));
    await expect(startPage).toBeVisible();
    // One case is enough for the rest: the next sign-in must not send the leftover tokens.
    if (storedUser !== '{') return;
    await signIn(page, backend, 'ben');
    await answerPermissionsPage(page);
    await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
    const [request] = backend.controls.requests.of('signInWithFirebase');
    expect(request!.headers.authorization).toBeUndefined();
  });
}

for (const [times, role, name] of [
  [1, 'tab', 'Home'],
  [99, 'button', "let's get started"],
] as const) {
  test(`if reading the tokens fails ${times} times, the app opens "${name}"`, async ({ page, backend }) => {
    await page.addInitScript((failures) => {
      const { getItem } = Storage.prototype;
      let failed = 0;
      Storage.prototype.getItem = function (key) {
        if (key === 'GQL_REFRESH_TOKEN' && failed++ < failures) throw new Error('locked');
        return getItem.call(this, key);
      };
    }, times);
    await openAppAs(page, backend, 'ann');
    await page.getByRole('alert').getByRole('button', { name: 'okay' }).click();
    await expect(page.getByRole(role, { name })).toBeVisible();
    await expect(page.getByRole('alert')).toHaveCount(0);
  });
}

test('without its web worker, the app sends requests itself', async ({ page, backend }) => {
  await page.route('**/worker-*.js', (route) => route.abort());
  await openAppAs(page, backend, 'ann');
  await expect(page.getByRole('tab', { name: 'Chat, 1 unread' })).toBeVisible();
});

for (const user of ['a signed-in user', 'a new user']) {
  test(`an outdated app shows ${user} only the update notice`, async ({ page, backend }) => {
    backend.controls.remoteConfig.minAppVersion = '99.0.0';
    if (user === 'a new user') await page.goto('/');
    else await openAppAs(page, backend, 'ann');
    await expect(page.getByText('new release!')).toBeVisible();
    // Nothing else that opens at the start replaces the notice.
    await page.waitForTimeout(500);
    await expect(page.getByRole('button')).toHaveCount(1);
  });
}

for (const [openedDialog, agreedToTerms] of [
  ['a confirmation dialog', 'true'],
  ['the terms', null],
] as const) {
  test(`the update notice replaces ${openedDialog} if the app turns out to be outdated`, async ({
    page,
    backend,
  }) => {
    const dialogShown = Promise.withResolvers<void>();
    await page.route('**/remote-config', async (route) => {
      await dialogShown.promise;
      await route.fulfill({ json: { minAppVersion: '99.0.0' } });
    });
    await openAppAs(page, backend, 'ann');
    if (agreedToTerms) {
      await openSettings(page);
      await button(page, 'sign out').click();
    } else {
      await page.evaluate(() => localStorage.removeItem('hasUserAgreedToTerms'));
      await page.reload();
    }
    await expect(page.getByRole('dialog')).toBeVisible();
    dialogShown.resolve();
    await expect(page.getByText('new release!')).toBeVisible();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page.getByRole('button')).toHaveCount(1);
    expect(await page.evaluate(() => localStorage.getItem('hasUserAgreedToTerms'))).toBe(agreedToTerms);
  });
}

test.describe('with access tokens valid for 20 seconds and refresh tokens for 60', () => {
  test.use({ backendOptions: { shortTokens: true } });

  for (const [seconds, result] of [
    [25, 'one token refresh serves all requests'],
    [70, 'the app returns to the landing page'],
  ] as const) {
    test(`after ${seconds} seconds in the background, ${result}`, async ({ page, backend }) => {
      const { controls } = backend;
      await page.clock.install();
      await openAppAs(page, backend, 'ann');
      await expect(page.getByRole('tab', { name: 'Chat, 1 unread' })).toBeVisible();
      await setVisible(page, false);
      controls.skipTime(seconds);
      await page.clock.fastForward(seconds * 1000);
      await setVisible(page, true);
      if (seconds > 60) {
        await expect(page.getByRole('button', { name: "let's get started" })).toBeVisible();
        await expect(page.getByRole('alert')).toHaveCount(0);
      } else {
        await page.getByRole('tab', { name: 'Inbox' }).click();
        await expect.poll(() => controls.countSubscribers(controls.person('ann').id)).toBe(1);
        expect(controls.requests.of('refreshTokens')).toHaveLength(1);
        await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
      }
    });
  }

  test('live events continue on a device whose clock is behind', async ({ page, backend }) => {
    const { controls } = backend;
    const { id } = controls.person('ann');
    await openAppAs(page, backend, 'ann');
    await expect.poll(() => controls.countSubscribers(id)).toBe(1);
    controls.skipTime(25);
    await expect.poll(() => controls.requests.of('refreshTokens').length).toBe(1);
    await expect.poll(() => controls.countSubscribers(id)).toBe(1);
  });
});

async function setVisible(page: Page, isVisible: boolean) {
  await page.evaluate(
    (state) => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    isVisible ? 'visible' : 'hidden',
  );
}

for (const path of ['/post', '/%E0%A4%A', '/a/b/c/d?x=%', '//evil.test/post/7']) {
  test(`the malformed link ${path} opens the main page`, async ({ page, backend }) => {
    await openAppAs(page, backend, 'ann', backend.url + path);
    await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  });
}
