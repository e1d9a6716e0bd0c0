import type { Page } from '@playwright/test';
import { expect, test } from './fixtures.ts';
import {
  answerPermissionsPage,
  openLandingPage,
  openNumberPage,
  clickButton,
  verifyPhoneNumber,
  typeCode,
} from './signingIn.ts';

const codeField = (page: Page) => page.getByLabel('verification code');

/** Requests an SMS code. Call it on the landing page. */
async function requestCode(page: Page, phoneNumber: string) {
  await openNumberPage(page);
  await page.getByLabel('Mobile number').fill(phoneNumber);
  await clickButton(page, 'Next');
  await expect(page.getByRole('heading', { name: 'You’ve got a text!' })).toBeVisible();
}

async function passSlides(page: Page) {
  for (const title of ['Dive into circles', 'Post, Discover and Share']) {
    await expect(page.getByRole('heading', { name: title })).toBeInViewport({ ratio: 1 });
    await clickButton(page, 'Next');
  }
  // The focused slide is announced by screen readers.
  await expect(page.locator(':focus')).toHaveAccessibleName(/^Join the conversation/);
  await clickButton(page, 'Let’s Start');
}

test('on the first start, a member passes the slides, corrects a wrong code and signs in', async ({
  page,
  backend,
}) => {
  const { phone, id } = backend.controls.person('ann');
  await page.goto('/');
  await passSlides(page);

  // Without agreeing to the terms, the next page doesn't open.
  await clickButton(page, 'login');
  await clickButton(page, 'Sign in with phone number');
  await expect(page.getByLabel('Mobile number')).toHaveCount(0);
  await clickButton(page, 'back');
  await requestCode(page, phone);

  const cell = page.getByTestId('codeCell').first();
  const initialColor = await cell.evaluate((element) => getComputedStyle(element).borderColor);
  const correctCode = backend.controls.smsCode(phone)!;
  await codeField(page).pressSequentially(correctCode === '000000' ? '111111' : '000000');
  await expect(cell).toHaveCSS('border-color', 'rgb(255, 38, 79)');
  expect(initialColor).not.toBe('rgb(255, 38, 79)');
  await codeField(page).pressSequentially(correctCode);
  await answerPermissionsPage(page);
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  // The browser's back button doesn't return to the sign-in pages, but leaves the app.
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
  const events = backend.controls.analyticsEvents;
  const findLoggedInUser = () => events.find(({ event_type }) => event_type === 'User Login')?.user_id;
  await expect.poll(findLoggedInUser).toBe(id);
});

test('signing in works in a browser that blocks storage', async ({ page, backend }) => {
  await page.addInitScript(() => {
    const get = () => {
      throw new DOMException('Access is denied for this document', 'SecurityError');
    };
    for (const storage of ['localStorage', 'sessionStorage']) Object.defineProperty(window, storage, { get });
  });
  await page.goto('/');
  await passSlides(page);
  const { phone } = backend.controls.person('ann');
  await requestCode(page, phone);
  await codeField(page).pressSequentially(backend.controls.smsCode(phone)!);
  await answerPermissionsPage(page);
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test.describe('after the first start', () => {
  test.beforeEach(({ page }) => openLandingPage(page));

  test('the terms can be read before agreeing to them', async ({ page }) => {
    await clickButton(page, 'login');
    const popupOpened = page.waitForEvent('popup');
    await page.getByText('Terms of Service').click();
    await expect((await popupOpened).getByRole('heading', { name: 'Terms of Service' })).toBeVisible();
  });

  test('a country list that failed to load can be opened again', async ({ page }) => {
    await page.route('**/CountryPicker-*.js', (route) => route.abort(), { times: 1 });
    await openNumberPage(page);
    await page.getByText('+1').click();
    await expect(page.getByRole('alert')).toContainText('Something went wrong');
    await clickButton(page, 'okay');
    await page.getByText('+1').click();
    // The sheet gets its accessible name from its content, which loads later.
    await expect(page.getByRole('dialog')).toHaveAccessibleName('search countries');
    await page.getByText('Albania').click();
    await expect(page.getByText('+355')).toBeVisible();
  });

  test('the back button first closes an open sheet, then the page', async ({ page }) => {
    await openNumberPage(page);
    await page.getByText('+1').click();
    await expect(page.getByText('Albania')).toBeVisible();
    await page.goBack();
    await expect(page.getByText('Albania')).toHaveCount(0);
    await expect(page.getByLabel('Mobile number')).toBeVisible();
    await page.goBack();
    await expect(page.getByRole('checkbox')).toBeVisible();
    await expect(page.getByLabel('Mobile number')).toHaveCount(0);
  });

  test('sign-in pages reopened with the browser’s forward button still work', async ({ page, backend }) => {
    await openNumberPage(page);
    for (let i = 0; i < 2; i++) await page.goBack();
    await expect(page.getByRole('checkbox')).toHaveCount(0);
    for (let i = 0; i < 2; i++) await page.goForward();
    await verifyPhoneNumber(page, backend, backend.controls.person('ann').phone);
    await answerPermissionsPage(page);
    await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  });

  test('after a lost response, the sign-in can be continued with "Next"', async ({ page, backend }) => {
    const { phone } = backend.controls.person('ann');
    await requestCode(page, phone);
    backend.controls.planResponse('signInWithFirebase', { loseResponse: true });
    await codeField(page).fill(backend.controls.smsCode(phone)!);
    await expect(page.getByRole('alert')).toContainText('Something went wrong');
    expect(backend.controls.requests.of('signInWithFirebase')).toHaveLength(1);
    await clickButton(page, 'okay');
    await clickButton(page, 'Next');
    await answerPermissionsPage(page);
    await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  });

  test('after going back from a slow sign-in, another member can sign in', async ({ page, backend }) => {
    const { controls } = backend;
    const [ann, ben] = [controls.person('ann').phone, controls.person('ben').phone];
    await requestCode(page, ann);
    const slowRequest = controls.planResponse('signInWithFirebase', { hold: true });
    await codeField(page).fill(controls.smsCode(ann)!);
    await slowRequest.arrived;
    await clickButton(page, 'back');
    await page.getByLabel('Mobile number').fill(ben);
    slowRequest.release();
    await clickButton(page, 'Next');
    await typeCode(page, backend, ben);
    await answerPermissionsPage(page);
    await expect(page.getByRole('button', { name: '@ben', exact: true }).first()).toBeVisible();
  });

  test('the field for a second code is focused and visible above the keyboard of a small phone', async ({
    page,
    backend,
  }) => {
    const { phone } = backend.controls.person('ann');
    await page.clock.install();
    await requestCode(page, phone);
    await page.keyboard.type('12');
    await page.clock.runFor(30_000);
    await page.setViewportSize({ width: 360, height: 350 });
    await clickButton(page, 'Send code again');
    await expect(page.getByText('Send code again in')).toBeVisible();
    await expect(page.getByTestId('codeCell').last()).toBeInViewport({ ratio: 1 });
    await page.keyboard.type(backend.controls.smsCode(phone)!);
    await answerPermissionsPage(page);
    await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  });
});
