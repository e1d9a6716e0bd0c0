import type { Page } from '@playwright/test';
import type { Backend } from '../backend/src/server.ts';
import { button } from './fixtures.ts';

export const clickButton = (page: Page, name: string) => button(page, name).click();

/** Skips the welcome slides of the first start. */
export async function openLandingPage(page: Page, path = '/') {
  await page.addInitScript(() => localStorage.setItem('welcomeScreenShown', 'true'));
  await page.goto(path);
}

/** Opens the page that asks for the phone number. Call it on the landing page. */
export async function openNumberPage(page: Page) {
  await clickButton(page, 'login');
  await page.getByRole('checkbox').click();
  await clickButton(page, 'Sign in with phone number');
}

/** Types the SMS code. Waits for the page first, because until then the code doesn't exist or is an older one. */
export async function typeCode(page: Page, { controls }: Backend, phone: string) {
  const field = page.getByLabel('verification code');
  await field.waitFor();
  await field.fill(controls.smsCode(phone)!);
}

/** Enters a phone number and its SMS code. Call it on the page that asks for the number. */
export async function verifyPhoneNumber(page: Page, backend: Backend, phone: string) {
  await page.getByLabel('Mobile number').fill(phone);
  await clickButton(page, 'Next');
  await typeCode(page, backend, phone);
}

/**
 * Signs in with a phone number. Call it on the landing page. The permissions page may follow, see
 * `answerPermissionsPage`.
 */
export async function signIn(page: Page, backend: Backend, username: string) {
  await openNumberPage(page);
  await verifyPhoneNumber(page, backend, backend.controls.person(username).phone);
}

/** Answers the permissions page, the last step of signing in. Browsers show it again after each reload. */
export async function answerPermissionsPage(page: Page) {
  await page.getByRole('checkbox', { name: 'Notifications' }).click();
  await clickButton(page, 'Next');
}

/** Turns the year wheel on the birthday page, with the keyboard. */
export async function turnYearBack(page: Page, years: number) {
  await page.getByRole('slider', { name: 'year' }).focus();
  for (let i = 0; i < years; i++) await page.keyboard.press('ArrowUp');
}

/** Opens the settings from any tab of the main page. */
export async function openSettings(page: Page) {
  await page.getByRole('tab', { name: 'Home' }).click();
  // The user's picture above the posts.
  await page.getByRole('button', { name: /^@/ }).first().click();
  await clickButton(page, 'settings');
}

export async function signOut(page: Page) {
  await openSettings(page);
  await clickButton(page, 'sign out');
  await clickButton(page, 'yes, sign out');
}
