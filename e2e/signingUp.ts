import type { Page } from '@playwright/test';
import type { Backend } from '../backend/src/server.ts';
import { choosePictures } from './choosePictures.ts';
import { button, expect, heading } from './fixtures.ts';
import { answerPermissionsPage, clickButton, verifyPhoneNumber, turnYearBack } from './signingIn.ts';

/** No account has this number. */
export const unusedNumber = '+12025550177';

/** Opens the birthday page. Call it on the landing page. */
export async function openBirthday(page: Page) {
  await clickButton(page, "let's get started");
  await page.getByRole('checkbox').click();
  await clickButton(page, 'Sign up with phone number');
  await answerPermissionsPage(page);
}

/** Starts to sign up, and stops at the page for the gender. */
export async function signUpToGenderPage(page: Page, backend: Backend) {
  await openBirthday(page);
  await turnYearBack(page, 30);
  await clickButton(page, 'Next');
  await verifyPhoneNumber(page, backend, unusedNumber);
  await expect(heading(page, 'About you')).toBeVisible();
}

/** Continues to the page for the user name. */
export async function fillInProfileSteps(page: Page) {
  await page.getByRole('radio', { name: 'female' }).click();
  await clickButton(page, 'continue');
  for (const name of ['street food', 'music']) await page.getByRole('checkbox', { name }).click();
  await expect(page.getByRole('button', { name: 'You selected 2 of 3' })).toBeDisabled();
  await page.getByRole('checkbox', { name: 'photography' }).click();
  await clickButton(page, 'continue');
  await page.getByLabel('Display Name').fill('Zed Newman');
  await clickButton(page, 'Next');
  await choosePictures(button(page, 'Add a profile photo'), 1);
  await clickButton(page, 'Next');
}
