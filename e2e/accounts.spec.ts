import type { Page } from '@playwright/test';
import { expect, test } from './fixtures.ts';
import { getSetUp } from './signingIn.ts';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const home = (page: Page) => page.getByRole('tab', { name: 'Home' });

/** The page of another service opens in a window of its own. */
async function chooseThere(page: Page, method: string, choice: string) {
  const opened = page.waitForEvent('popup');
  await press(page, method);
  await (await opened).getByRole('link', { name: choice }).click();
}

test.describe('signing in', () => {
  test.beforeEach(async ({ page }) => {
    await page.addInitScript(() => localStorage.setItem('welcomeScreenShown', 'true'));
    await page.goto('/');
    await press(page, 'login');
    await page.getByRole('checkbox').click();
  });

  test('a member comes in by Google', async ({ page, backend }) => {
    await chooseThere(page, 'Sign in with Google', `Continue as ${backend.controls.person('ann').email}`);
    await getSetUp(page);
    await page.getByRole('tab', { name: 'Inbox' }).click();
    await expect(page.getByText('@ann')).toBeVisible();
  });

  test('whoever cancels at Discord reads no message and can go on by phone', async ({ page, backend }) => {
    await chooseThere(page, 'Sign in with Discord', 'Cancel');
    const discord = page.getByRole('button', { name: 'Sign in with Discord' });
    await expect(discord).toBeEnabled();
    const opened = page.waitForEvent('popup');
    await discord.click();
    await (await opened).close();
    await expect(discord).toBeEnabled();
    await expect(page.getByRole('alert')).toHaveCount(0);
    expect(backend.controls.requests.of('signInWithDiscord')).toHaveLength(0);
    await press(page, 'Sign in with phone number');
    await expect(page.getByLabel('Mobile number')).toBeVisible();
  });

  test('an answer to a question that nobody asked signs nobody in', async ({ page, backend }) => {
    const opened = page.waitForEvent('popup');
    await press(page, 'Sign in with Discord');
    const popup = await opened;
    const link = await popup.getByRole('link', { name: 'lanternfish' }).getAttribute('href');
    await popup.goto(link!.replace(/state=[^&]*/, 'state=foreign'));
    await expect(page.getByRole('button', { name: 'Sign in with Discord' })).toBeEnabled();
    expect(backend.controls.requests.of('signInWithDiscord')).toHaveLength(0);
  });

  test('a user name gets a code once the captcha is passed, and the session lasts', async ({
    page,
    backend,
  }) => {
    const { controls } = backend;
    controls.useShortTokens();
    await press(page, 'Sign in with username');
    await page.getByRole('textbox', { name: 'Username' }).fill('ann');
    await press(page, 'Next');
    const captcha = page.frameLocator('iframe[title="reCAPTCHA"]');
    await expect(captcha.getByRole('checkbox')).toBeVisible();
    await page.goBack();
    await expect(page.getByRole('textbox', { name: 'Username' })).toBeVisible();
    expect(controls.requests.of('signInWithUsername')).toHaveLength(0);
    await expect(page.getByRole('alert')).toHaveCount(0);

    await press(page, 'Next');
    await captcha.getByRole('checkbox').click();
    await expect(page.getByText('+1***01').first()).toBeVisible();
    const code = page.getByLabel('verification code');
    const right = controls.smsCode(controls.person('ann').phone)!;
    await code.pressSequentially(right === '000000' ? '111111' : '000000');
    await expect(page.getByTestId('codeCell').first()).toHaveCSS('border-color', 'rgb(255, 38, 79)');
    await code.pressSequentially(right);
    await getSetUp(page);
    await expect(home(page)).toBeVisible();
    controls.skipTime(25);
    await page.getByRole('tab', { name: /^Chat/ }).click();
    await expect(page.getByRole('button', { name: 'street food', exact: true })).toBeVisible();
    expect(controls.requests.of('refreshTokens')).toHaveLength(1);
  });
});
