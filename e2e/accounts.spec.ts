import type { Page } from '@playwright/test';
import { expect, openAppAs, test } from './fixtures.ts';
import {
  answerPermissionsPage,
  openLandingPage,
  clickButton,
  verifyPhoneNumber,
  signOut,
  turnYearBack,
} from './signingIn.ts';

const homeTab = (page: Page) => page.getByRole('tab', { name: 'Home' });

/** Opens another service's popup and taps a link there. */
async function chooseInPopup(page: Page, buttonName: string, linkName: string) {
  const popupOpened = page.waitForEvent('popup');
  await clickButton(page, buttonName);
  await (await popupOpened).getByRole('link', { name: linkName }).click();
}

test.describe('signing in', () => {
  test.beforeEach(async ({ page }) => {
    await openLandingPage(page);
    await clickButton(page, 'login');
    await page.getByRole('checkbox').click();
  });

  test('a member signs in with Google', async ({ page, backend }) => {
    await chooseInPopup(page, 'Sign in with Google', `Continue as ${backend.controls.person('ann').email}`);
    await answerPermissionsPage(page);
    await expect(page.getByRole('button', { name: '@ann', exact: true }).first()).toBeVisible();
  });

  test('after adding a phone number, a member can go back and continue again', async ({ page, backend }) => {
    const ann = backend.controls.person('ann');
    ann.phone = '';
    await chooseInPopup(page, 'Sign in with Google', `Continue as ${ann.email}`);
    await verifyPhoneNumber(page, backend, '+12025550188');
    await expect(page.getByRole('checkbox', { name: 'Notifications' })).toBeVisible();
    await page.goBack();
    await clickButton(page, 'Next');
    await answerPermissionsPage(page);
    await expect(homeTab(page)).toBeVisible();
    expect(ann.phone).toBe('+12025550188');
  });

  test('cancelling the Discord sign-in shows no error, and signing in by phone still works', async ({
    page,
    backend,
  }) => {
    await chooseInPopup(page, 'Sign in with Discord', 'Cancel');
    const discordButton = page.getByRole('button', { name: 'Sign in with Discord' });
    await expect(discordButton).toBeEnabled();
    const popupOpened = page.waitForEvent('popup');
    await discordButton.click();
    await (await popupOpened).close();
    await expect(discordButton).toBeEnabled();
    await expect(page.getByRole('alert')).toHaveCount(0);
    expect(backend.controls.requests.of('signInWithDiscord')).toHaveLength(0);
    await clickButton(page, 'Sign in with phone number');
    await expect(page.getByLabel('Mobile number')).toBeVisible();
  });

  test('a new Discord user is asked for their birthday until they enter it, then never again', async ({
    page,
  }) => {
    await chooseInPopup(page, 'Sign in with Discord', 'Continue as lanternfish');
    await expect(page.getByRole('heading', { name: 'Birthday' })).toBeVisible();
    // Reloading doesn't skip the question.
    await page.reload();
    await clickButton(page, 'login');
    await page.getByRole('checkbox').click();
    await chooseInPopup(page, 'Sign in with Discord', 'Continue as lanternfish');
    await expect(page.getByRole('heading', { name: 'Birthday' })).toBeVisible();
    // A second, signed-out tab doesn't end this sign-in.
    const otherTab = await page.context().newPage();
    await otherTab.goto('/');
    await expect(otherTab.getByRole('button', { name: "let's get started" })).toBeVisible();
    await turnYearBack(page, 30);
    await clickButton(page, 'Next');
    await answerPermissionsPage(page);
    await expect(page.getByRole('button', { name: '@lanternfish', exact: true }).first()).toBeVisible();
    await page.reload();
    await signOut(page);
    await clickButton(page, 'login');
    await page.getByRole('checkbox').click();
    await chooseInPopup(page, 'Sign in with Discord', 'Continue as lanternfish');
    await answerPermissionsPage(page);
    await expect(homeTab(page)).toBeVisible();
  });

  test('a new Discord user who is too young is signed out and stays signed out after a reload', async ({
    page,
  }) => {
    await chooseInPopup(page, 'Sign in with Discord', 'Continue as lanternfish');
    await turnYearBack(page, 13);
    await clickButton(page, 'Next');
    await expect(page.getByRole('alert')).toContainText("we can't create an account for you right now");
    await page.reload();
    await expect(page.getByRole('button', { name: "let's get started" })).toBeVisible();
  });

  test('a Discord response with an unknown state parameter is ignored', async ({ page, backend }) => {
    const popupOpened = page.waitForEvent('popup');
    await clickButton(page, 'Sign in with Discord');
    const popup = await popupOpened;
    const link = await popup.getByRole('link', { name: 'lanternfish' }).getAttribute('href');
    await popup.goto(link!.replace(/state=[^&]*/, 'state=foreign'));
    await expect(page.getByRole('button', { name: 'Sign in with Discord' })).toBeEnabled();
    expect(backend.controls.requests.of('signInWithDiscord')).toHaveLength(0);
  });

  test('a member signs in by user name with a captcha and a code, and the session outlives its first token', async ({
    page,
    backend,
  }) => {
    const { controls } = backend;
    controls.shortenTokens();
    await clickButton(page, 'Sign in with username');
    await page.getByRole('textbox', { name: 'Username' }).fill('@Ann');
    await clickButton(page, 'Next');
    const captcha = page.frameLocator('iframe[title="reCAPTCHA"]');
    await expect(captcha.getByRole('checkbox')).toBeVisible();
    await page.goBack();
    await expect(page.getByRole('textbox', { name: 'Username' })).toBeVisible();
    expect(controls.requests.of('signInWithUsername')).toHaveLength(0);
    await expect(page.getByRole('alert')).toHaveCount(0);

    await clickButton(page, 'Next');
    await captcha.getByRole('checkbox').click();
    await expect(page.getByText('+1***01').first()).toBeVisible();
    const code = page.getByLabel('verification code');
    const correctCode = controls.smsCode(controls.person('ann').phone)!;
    await code.pressSequentially(correctCode === '000000' ? '111111' : '000000');
    await expect(page.getByTestId('codeCell').first()).toHaveCSS('border-color', 'rgb(255, 38, 79)');
    await code.pressSequentially(correctCode);
    await answerPermissionsPage(page);
    await expect(homeTab(page)).toBeVisible();
    controls.skipTime(25);
    await page.getByRole('tab', { name: /^Chat/ }).click();
    await expect(page.getByRole('button', { name: 'street food', exact: true })).toBeVisible();
    expect(controls.requests.of('refreshTokens')).toHaveLength(1);
  });
});

test('signing up with Google links the confirmed phone number to the new account', async ({
  page,
  backend,
}) => {
  const phone = '+12025550177';
  await openLandingPage(page);
  await clickButton(page, "let's get started");
  await page.getByRole('checkbox').click();
  await chooseInPopup(page, 'Sign up with Google', 'Continue as sam@mail.test');
  await answerPermissionsPage(page);
  await turnYearBack(page, 30);
  await clickButton(page, 'Next');
  const confirmation = page.waitForResponse('**/phone-auth/confirm');
  await verifyPhoneNumber(page, backend, phone);
  const { idToken } = (await (await confirmation).request().postDataJSON()) as { idToken?: string };
  expect(idToken).toBeTruthy();
  await expect(page.getByRole('heading', { name: 'About you' })).toBeVisible();
});

test('a member links their Roblox and Discord accounts to their profile', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', '/u/ann');
  const name = page.getByRole('textbox', { name: 'Enter Roblox username here' });
  await clickButton(page, 'Roblox');
  await name.fill('AnnBuilds');
  await clickButton(page, 'Done');
  await expect(name).toHaveCount(0);

  // Roblox may return a name other than the user name.
  type LinkedAccountsResponse = { getLinkedAccounts: { roblox: { name: string } } };
  backend.controls.planResponse('getLinkedAccounts', {
    change: (data) => ((data as LinkedAccountsResponse).getLinkedAccounts.roblox.name = 'Ann the Builder'),
  });
  await clickButton(page, 'Roblox');
  await expect(page.getByRole('heading', { name: 'Account Added' })).toBeVisible();
  await expect(name).toHaveValue('AnnBuilds');
  await name.fill('Other');
  await clickButton(page, 'Done');
  await expect(page.getByRole('alert')).toContainText('wait a week to change Roblox username again');
  await clickButton(page, 'okay');

  await clickButton(page, 'connect accounts');
  const popupOpened = page.waitForEvent('popup');
  await clickButton(page, 'Discord');
  const popup = await popupOpened;
  const link = await popup.getByRole('link', { name: 'lanternfish' }).getAttribute('href');
  await popup.goto(link!.replace(/state=[^&]*/, 'state=foreign'));
  await popup.waitForEvent('close');
  await page.waitForTimeout(1500);
  expect(backend.controls.requests.of('linkDiscordAccount')).toHaveLength(0);

  // The response gets lost, but the account is linked.
  backend.controls.planResponse('linkDiscordAccount', { loseResponse: true });
  await chooseInPopup(page, 'Discord', 'Continue as lanternfish');
  const sheet = page.getByRole('dialog');
  await expect(sheet).toContainText('congratulations');
  await expect(sheet).toContainText('lanternfish');
  await page.keyboard.press('Escape');
  await clickButton(page, 'unlink Discord');
  await expect(page.getByRole('button', { name: 'Discord', exact: true })).toBeVisible();
});
