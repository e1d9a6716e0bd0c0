import { readFileSync } from 'node:fs';
import { chromium, type Page } from '@playwright/test';
import { stagingMembers } from '../backend/src/sample/stagingMembers.ts';
import { type Backend, startBackend } from '../backend/src/server.ts';
import { flagDescriptions } from '../src/features/developer_menu/ui/flags/flagDescriptions.ts';
import { showChats } from './chats.ts';
import { args, browserPath } from './chromium.ts';
import { enterAs, expect, test } from './fixtures.ts';
import { answerPermissionsPage, openLandingPage, openSettings, press, signIn } from './signingIn.ts';

const landingOf = (page: Page) => page.getByRole('button', { name: "let's get started" });

test('a feature stays switched on after a reload, until it is switched off', async ({ page, backend }) => {
  await enterAs(page, backend, 'ann', '/flags');
  const pods = page.getByRole('switch', { name: 'areTrendingPodsEnabled' });
  await expect(page.getByRole('switch')).toHaveCount(Object.keys(flagDescriptions).length);
  await pods.click();
  await expect(pods).toBeChecked();
  await page.reload();
  await expect(pods).toBeChecked();
  await pods.evaluate((button: HTMLElement) => [1, 2, 3].forEach(() => button.click()));
  await expect(pods).not.toBeChecked();
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Chat' })).toBeVisible();
});

test('a custom header is sent with every request until it is removed', async ({ page, backend }) => {
  const sent: (string | undefined)[] = [];
  await page.route('**/query', async (route) => {
    sent.push((await route.request().headerValue('x-branch')) ?? undefined);
    await route.continue();
  });
  await enterAs(page, backend, 'ann', '/developer');
  const warning = page.getByText('You have custom headers set');
  const save = page.getByRole('button', { name: 'save' });
  await press(page, 'Add header');
  await page.getByRole('textbox', { name: 'key' }).fill('x branch');
  await page.getByRole('textbox', { name: 'value' }).fill('soup');
  await expect(save).toBeDisabled();
  await page.getByRole('textbox', { name: 'key' }).fill('X-Branch');
  await save.click();
  await expect(warning).toBeVisible();
  sent.length = 0;
  await page.reload();
  await expect(warning).toBeVisible();
  await expect.poll(() => sent.length).toBeGreaterThan(2);
  expect(new Set(sent)).toEqual(new Set(['soup']));
  await press(page, 'remove x-branch');
  await expect(page.getByText('No additional headers specified')).toBeVisible();
  await expect(warning).toBeHidden();
});

test('restarting the app closes its old live connections', async ({ page, backend }) => {
  const { controls } = backend;
  await enterAs(page, backend, 'ann', '/developer');
  await expect.poll(() => controls.countSubscribers(controls.person('ann').id)).toBe(1);
  const before = controls.websocketCount;
  const restart = page.getByRole('button', { name: 'Restart app' });
  const chats = page.getByRole('tab', { name: 'Chat' });
  await restart.evaluate((button: HTMLElement) => [1, 2, 3, 4, 5].forEach(() => button.click()));
  for (let i = 0; i < 5; i++) {
    await expect(chats).toBeVisible();
    await openSettings(page);
    await openMenu(page);
    await restart.click();
  }
  await expect(chats).toBeVisible();
  await expect.poll(() => controls.countSubscribers(controls.person('ann').id)).toBe(1);
  await expect.poll(() => controls.websocketCount).toBe(before);
});

test('the developer menu also opens for signed-out users, above the landing page', async ({ page }) => {
  await openLandingPage(page, '/developer');
  await expect(page.getByRole('radio', { name: 'staging' })).toBeVisible();
  await page.goBack();
  await expect(landingOf(page)).toBeVisible();
});

test('an invalid token ends the session with the next request', async ({ page, backend }) => {
  await enterAs(page, backend, 'ann', '/developer');
  await press(page, 'Simulate invalid token');
  await expect(page.getByText('token invalidated successfully')).toBeVisible();
  // Leaves the menu: if a request has ended the session already, it is still open above the landing page.
  await page.goto('/');
  await expect(landingOf(page)).toBeVisible();
});

test('short-lived tokens are refreshed while the app is in use', async ({ page, backend }) => {
  const { controls } = backend;
  await enterAs(page, backend, 'ann', '/developer');
  await page.getByRole('switch', { name: 'enable short-lived tokens' }).click();
  await press(page, 'Simulate invalid token');
  await page.goto('/');
  await expect(landingOf(page)).toBeVisible();
  await enter(page, backend, 'ann');
  await expect(page.getByRole('tab', { name: 'Chat' })).toBeVisible();
  const renewed = () => controls.requests.of('refreshTokens').length;
  const before = renewed();
  controls.skipTime(25);
  await showChats(page);
  await expect(page.getByText('Ben').first()).toBeVisible();
  await expect.poll(renewed).toBeGreaterThan(before);
  await expect(landingOf(page)).toBeHidden();
});

test('switching the environment signs out and connects the app to another back end', async ({ backend }) => {
  const staging = await startBackend({ scenario: stagingMembers });
  const leadsToStaging = `--host-resolver-rules=MAP staging.ombrel.test 127.0.0.1:${new URL(staging.url).port}`;
  const browser = await chromium.launch({ executablePath: browserPath, args: [...args, leadsToStaging] });
  const page = await (await browser.newContext({ baseURL: backend.url })).newPage();
  const vera = staging.controls.person('vera');
  await enterAs(page, backend, 'ann', '/developer');
  // From the first back end, only the app's own files still load.
  await page.route(/\/(query|remote-config|phone-auth.*)$/, (route) =>
    route.request().url().startsWith(backend.url) ? route.abort() : route.continue(),
  );
  await page.getByRole('radio', { name: 'staging' }).click();
  await expect(landingOf(page)).toBeVisible();
  await enter(page, staging, 'vera');
  await showChats(page);
  await expect.poll(() => staging.controls.countSubscribers(vera.id, 'chat')).toBe(1);
  await staging.controls.sendMessage('otis', staging.controls.chat('vera', 'otis').id, 'something burns');
  // `first()`, because the banner shows the message too.
  await expect(page.getByText('something burns').first()).toBeVisible();

  await page.unrouteAll();
  await page.goto('/developer');
  await page.getByRole('radio', { name: 'production' }).click();
  await expect(landingOf(page)).toBeVisible();
  await enter(page, backend, 'ben');
  await expect(page.getByRole('tab', { name: 'Chat' })).toBeVisible();
  await browser.close();
  await staging.close();
});

test('the log shows failed requests, but no messages, names or tokens', async ({ page, backend }) => {
  const { controls } = backend;
  await enterAs(page, backend, 'ann', `/chat/${controls.chat('ann', 'ben').id}`);
  controls.planResponse('sendChatMessage', { refuse: 'PermissionDenied' });
  await page.getByRole('textbox').fill('see you at nine');
  await press(page, 'send');
  await press(page, 'okay');
  await press(page, 'back');
  await openSettings(page);
  await openMenu(page);
  await press(page, 'Log Console');
  const refusal = page.getByText(/PermissionDenied/).first();
  await expect(refusal).toHaveCSS('color', 'rgb(211, 47, 47)');
  const shown = await page.getByTestId('log').innerText();
  const download = page.waitForEvent('download');
  await press(page, 'send');
  const file = readFileSync(await (await download).path(), 'utf8');
  expect(file.split('\n')).toEqual(shown.split('\n'));
  const { phone, username, fullName } = controls.person('ann');
  const tokens = await page.evaluate(() => Object.values(localStorage).filter((text) => /^ey/.test(text)));
  for (const secret of ['see you', phone, fullName, ...tokens]) expect(file).not.toContain(secret);
  expect(file).not.toMatch(new RegExp(`\\b${username}\\b`));
  await press(page, 'clear');
  await expect(refusal).toBeHidden();
});

/** Long-presses the build number in the settings. */
const openMenu = (page: Page) => page.getByRole('button', { name: /^1\.0/ }).click({ delay: 700 });

/** Signs in and waits for the main page. Call it on the landing page. */
async function enter(page: Page, backend: Backend, username: string) {
  await signIn(page, backend, username);
  await answerPermissionsPage(page);
  await expect(page.getByRole('tab', { name: 'Chat' })).toBeVisible();
}
