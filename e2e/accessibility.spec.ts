import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { findAccessibilityViolations } from './findAccessibilityViolations.ts';
import { button, expect, heading, openAppAs, test } from './fixtures.ts';
import { clickButton, openLandingPage } from './signingIn.ts';

test.use({ backendOptions: { scenario: someChats } });

test('pages, sheets and menus have no accessibility violations', async ({ page, backend }) => {
  // Checks many pages for a second or two each.
  test.slow();
  const { controls } = backend;
  const violations: string[] = [];
  const checkPage = async (name: string, readyLocator = page.getByText(name)) => {
    await readyLocator.filter({ visible: true }).first().waitFor();
    violations.push(...(await findAccessibilityViolations(page)).map((violation) => `${name}: ${violation}`));
  };
  const tapButton = (name: string | RegExp) => button(page, name).filter({ visible: true }).first().click();
  const openTab = (name: RegExp) => page.getByRole('tab', { name }).click();
  const sheet = page.getByRole('dialog');
  const closeSheet = async () => {
    await page.keyboard.press('Escape');
    await expect(sheet).toHaveCount(0);
  };

  await openAppAs(page, backend, 'ann');
  await checkPage('home', button(page, 'picture'));
  await tapButton('menu');
  await checkPage('my circles');
  await closeSheet();
  await tapButton(/^share/);
  await checkPage('share sheet', sheet);
  await closeSheet();
  await openTab(/^Discover/);
  await checkPage('discover', button(page, 'search'));
  await openTab(/^Inbox/);
  await checkPage('notifications');
  await openTab(/^Chat/);
  await openTab(/^DMs/i);
  await checkPage('weekend plans');
  await page.getByText('weekend plans').click();
  await checkPage('chat', page.getByRole('textbox'));
  await tapButton('more options');
  await checkPage('settings of a chat', page.getByText(/leave/));

  await page.goto('/p/poll000001');
  await checkPage('post', page.getByText('Leave a comment'));
  await tapButton('more options');
  await checkPage('menu of a post', sheet);
  await tapButton('report');
  await checkPage('report reason');

  await page.goto('/p/text000001');
  await checkPage('thread', page.getByText('reply'));
  await tapButton('reply');
  await checkPage('Post a comment');

  await page.goto(`/circle/${controls.circle('street food').id}`);
  await checkPage('circle', button(page, /^Comments/));
  await tapButton('more options');
  await checkPage('menu of a circle', sheet);

  await page.goto(`/profile/${controls.person('ann').id}`);
  await checkPage('profile', button(page, 'Edit profile'));
  await tapButton('Edit profile');
  await checkPage('edit profile', heading(page, 'edit profile'));
  await page.goBack();
  await tapButton('settings');
  await tapButton(/notification/i);
  await checkPage('switches', page.getByRole('switch'));
  expect(violations).toEqual([]);
});

test('the sign-in pages have no accessibility violations and show errors as text', async ({
  page,
  backend,
}) => {
  const { phone } = backend.controls.person('ann');
  await openLandingPage(page);
  await button(page, 'login').waitFor();
  expect(await findAccessibilityViolations(page)).toEqual([]);
  await clickButton(page, 'login');
  await clickButton(page, 'Sign in with phone number');
  await expect(page.getByRole('alert')).toContainText('Terms of Service');
  expect(await findAccessibilityViolations(page)).toEqual([]);
  await page.getByRole('checkbox').click();
  await clickButton(page, 'Sign in with phone number');
  await page.getByLabel('Mobile number').fill(phone);
  expect(await findAccessibilityViolations(page)).toEqual([]);
  await clickButton(page, 'Next');
  await page
    .getByLabel('verification code')
    .fill(backend.controls.smsCode(phone) === '000000' ? '111111' : '000000');
  await expect(page.getByRole('alert')).toHaveText('Invalid verification code');
  expect(await findAccessibilityViolations(page)).toEqual([]);
});
