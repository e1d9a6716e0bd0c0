import type { Page } from '@playwright/test';
import type { Backend } from '../backend/src/server.ts';
import { button } from './fixtures.ts';

export const press = (page: Page, name: string) => button(page, name).click();

/** As somebody who has seen the slides of the first start. */
export async function openLandingPage(page: Page, path = '/') {
  await page.addInitScript(() => localStorage.setItem('welcomeScreenShown', 'true'));
  await page.goto(path);
}

/** From the landing page to the one that asks for the number. */
export async function openNumberPage(page: Page) {
  await press(page, 'login');
  await page.getByRole('checkbox').click();
  await press(page, 'Sign in with phone number');
}

/** The page for the code opens once one has been sent: before that there is none, or only an older one. */
export async function typeCode(page: Page, { controls }: Backend, phone: string) {
  const field = page.getByLabel('verification code');
  await field.waitFor();
  await field.fill(controls.smsCode(phone)!);
}

/** From the page that asks for the number. */
export async function proveNumber(page: Page, backend: Backend, phone: string) {
  await page.getByLabel('Mobile number').fill(phone);
  await press(page, 'Next');
  await typeCode(page, backend, phone);
}

/** From the landing page, up to what only a new browser is asked for. */
export async function signIn(page: Page, backend: Backend, username: string) {
  await openNumberPage(page);
  await proveNumber(page, backend, backend.controls.person(username).phone);
}

/** The last step of the way in: browsers ask anew after each start. */
export async function getSetUp(page: Page) {
  await page.getByRole('checkbox', { name: 'Notifications' }).click();
  await press(page, 'Next');
}

/** On the page for the birthday, with the keyboard. */
export async function turnBack(page: Page, years: number) {
  await page.getByRole('slider', { name: 'year' }).focus();
  for (let i = 0; i < years; i++) await page.keyboard.press('ArrowUp');
}

/** From a tab of the main page. */
export async function openSettings(page: Page) {
  await page.getByRole('tab', { name: 'Home' }).click();
  // The own picture stands above the posts.
  await page.getByRole('button', { name: /^@/ }).first().click();
  await press(page, 'settings');
}

export async function signOut(page: Page) {
  await openSettings(page);
  await press(page, 'sign out');
  await press(page, 'yes, sign out');
}
