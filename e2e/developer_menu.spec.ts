import { readFileSync } from 'node:fs';
import { chromium, type Page } from '@playwright/test';
import { stagingMembers } from '../backend/src/sample/stagingMembers.ts';
import { type Backend, startBackend } from '../backend/src/server.ts';
import { flagDescriptions } from '../src/features/developer_menu/ui/flags/flagDescriptions.ts';
import { showChats } from './chats.ts';
import { browserPath, chromiumArgs } from './chromium.ts';
import { expect, openAppAs, test } from './fixtures.ts';
import { answerPermissionsPage, clickButton, openLandingPage, openSettings, signIn } from './signingIn.ts';

const landingButton = (page: Page) => page.getByRole('button', { name: "let's get started" });

test('a feature stays switched on after a reload, until it is switched off', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', '/flags');
  const podsSwitch = page.getByRole('switch', { name: 'areTrendingPodsEnabled' });
  await expect(page.getByRole('switch')).toHaveCount(Object.keys(flagDescriptions).length);
  await podsSwitch.click();
  await expect(podsSwitch).toBeChecked();
  await page.reload();
  await expect(podsSwitch).toBeChecked();
  await podsSwitch.evaluate((button: HTMLElement) => [1, 2, 3].forEach(() => button.click()));
  await expect(podsSwitch).not.toBeChecked();
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Chat' })).toBeVisible();
});

test('a custom header is sent with every request until it is removed', async ({ page, backend }) => {
  const sentHeaders: (string | undefined)[] = [];
  await page.route('**/query', async (route) => {
    sentHeaders.push((await route.request().headerValue('x-branch')) ?? undefined);
    await route.continue();
  });
  await openAppAs(page, backend, 'ann', '/developer');
  const warning = page.getByText('You have custom headers set');
  const save = page.getByRole('button', { name: 'save' });
  await clickButton(page, 'Add header');
  await page.getByRole('textbox', { name: 'key' }).fill('x branch');
  await page.getByRole('textbox', { name: 'value' }).fill('soup');
  await expect(save).toBeDisabled();
  await page.getByRole('textbox', { name: 'key' }).fill('X-Branch');
  await save.click();
  await expect(warning).toBeVisible();
  sentHeaders.length = 0;
  await page.reload();
  await expect(warning).toBeVisible();
  await expect.poll(() => sentHeaders.length).toBeGreaterThan(2);
  expect(new Set(sentHeaders)).toEqual(new Set(['soup']));
  await clickButton(page, 'remove x-branch');
  await expect(page.getByText('No additional headers specified')).toBeVisible();
  await expect(warning).toBeHidden();
});

test('restarting the app closes its old live connections', async ({ page, backend }) => {
  const { controls } = backend;
  await openAppAs(page, backend, 'ann', '/developer');
  // One for chat events, one for notifications.
  await expect.poll(() => controls.websocketCount).toBe(2);
  const restartButton = page.getByRole('button', { name: 'Restart app' });
  const chatTab = page.getByRole('tab', { name: 'Chat' });
  await restartButton.evaluate((button: HTMLElement) => [1, 2, 3, 4, 5].forEach(() => button.click()));
  for (let i = 0; i < 5; i++) {
    await expect(chatTab).toBeVisible();
    await openSettings(page);
    await openDeveloperMenu(page);
    await restartButton.click();
  }
  await expect(chatTab).toBeVisible();
  await expect.poll(() => controls.countSubscribers(controls.person('ann').id)).toBe(1);
  await expect.poll(() => controls.websocketCount).toBe(2);
});

test('the developer menu also opens for signed-out users, above the landing page', async ({ page }) => {
  await openLandingPage(page, '/developer');
  await expect(page.getByRole('radio', { name: 'staging' })).toBeVisible();
  await page.goBack();
  await expect(landingButton(page)).toBeVisible();
});

test('an invalid token ends the session with the next request', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', '/developer');
  await clickButton(page, 'Simulate invalid token');
  await expect(page.getByText('token invalidated successfully')).toBeVisible();
  // Leaves the menu, which stays open above the landing page if a request has already ended the session.
  await page.goto('/');
  await expect(landingButton(page)).toBeVisible();
});

test('short-lived tokens are refreshed while the app is in use', async ({ page, backend }) => {
  const { controls } = backend;
  await openAppAs(page, backend, 'ann', '/developer');
  await page.getByRole('switch', { name: 'enable short-lived tokens' }).click();
  await clickButton(page, 'Simulate invalid token');
  await page.goto('/');
  await expect(landingButton(page)).toBeVisible();
  await signInToMainPage(page, backend, 'ann');
  await expect(page.getByRole('tab', { name: 'Chat' })).toBeVisible();
  const countTokenRefreshes = () => controls.requests.of('refreshTokens').length;
  const refreshCount = countTokenRefreshes();
  controls.skipTime(25);
  await showChats(page);
  await expect(page.getByText('Ben').first()).toBeVisible();
  await expect.poll(countTokenRefreshes).toBeGreaterThan(refreshCount);
  await expect(landingButton(page)).toBeHidden();
});

test('switching the environment signs out and connects the app to another back end', async ({ backend }) => {
  const staging = await startBackend({ scenario: stagingMembers });
  const resolverRule = `--host-resolver-rules=MAP staging.ombrel.test 127.0.0.1:${new URL(staging.url).port}`;
  const browser = await chromium.launch({
    executablePath: browserPath,
    args: [...chromiumArgs, resolverRule],
  });
  const page = await (await browser.newContext({ baseURL: backend.url })).newPage();
  const vera = staging.controls.person('vera');
  await openAppAs(page, backend, 'ann', '/developer');
  // Blocks API requests to the first back end, which still serves the app's files.
  await page.route(/\/(query|remote-config|phone-auth.*)$/, (route) =>
    route.request().url().startsWith(backend.url) ? route.abort() : route.continue(),
  );
  await page.getByRole('radio', { name: 'staging' }).click();
  await expect(landingButton(page)).toBeVisible();
  await signInToMainPage(page, staging, 'vera');
  await showChats(page);
  await expect.poll(() => staging.controls.countSubscribers(vera.id, 'chat')).toBe(1);
  await staging.controls.sendMessage('otis', staging.controls.chat('vera', 'otis').id, 'something burns');
  // `first()`, because the banner shows the message too.
  await expect(page.getByText('something burns').first()).toBeVisible();

  await page.unrouteAll();
  await page.goto('/developer');
  await page.getByRole('radio', { name: 'production' }).click();
  await expect(landingButton(page)).toBeVisible();
  await signInToMainPage(page, backend, 'ben');
  await expect(page.getByRole('tab', { name: 'Chat' })).toBeVisible();
  await browser.close();
  await staging.close();
});

test('the log shows failed requests, but no messages, names or tokens', async ({ page, backend }) => {
  const { controls } = backend;
  await openAppAs(page, backend, 'ann', `/chat/${controls.chat('ann', 'ben').id}`);
  controls.planResponse('sendChatMessage', { refuse: 'PermissionDenied' });
  await page.getByRole('textbox').fill('see you at nine');
  await clickButton(page, 'send');
  await clickButton(page, 'okay');
  await clickButton(page, 'back');
  await openSettings(page);
  await openDeveloperMenu(page);
  await clickButton(page, 'Log Console');
  const refusal = page.getByText(/PermissionDenied/).first();
  await expect(refusal).toHaveCSS('color', 'rgb(211, 47, 47)');
  const shownLog = await page.getByTestId('log').innerText();
  const download = page.waitForEvent('download');
  await clickButton(page, 'send');
  const file = readFileSync(await (await download).path(), 'utf8');
  expect(file.split('\n')).toEqual(shownLog.split('\n'));
  const { phone, username, fullName } = controls.person('ann');
  const tokens = await page.evaluate(() => Object.values(localStorage).filter((text) => /^ey/.test(text)));
  for (const secret of ['see you', phone, fullName, ...tokens]) expect(file).not.toContain(secret);
  expect(file).not.toMatch(new RegExp(`\\b${username}\\b`));
  await clickButton(page, 'clear');
  await expect(refusal).toBeHidden();
});

/** Long-presses the build number in the settings. */
const openDeveloperMenu = (page: Page) => page.getByRole('button', { name: /^1\.0/ }).click({ delay: 700 });

/** Signs in and waits for the main page. Call it on the landing page. */
async function signInToMainPage(page: Page, backend: Backend, username: string) {
  await signIn(page, backend, username);
  await answerPermissionsPage(page);
  await expect(page.getByRole('tab', { name: 'Chat' })).toBeVisible();
}
