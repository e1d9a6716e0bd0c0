import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { findAccessibilityViolations } from './findAccessibilityViolations.ts';
import { button, enterAs, expect, heading, test } from './fixtures.ts';
import { openLandingPage, press } from './signingIn.ts';

test.use({ backendOptions: { scenario: someChats } });

test('pages, sheets and menus have no accessibility violations', async ({ page, backend }) => {
  // Checks many pages for a second or two each.
  test.slow();
  const { controls } = backend;
  const faults: string[] = [];
  const look = async (name: string, sign = page.getByText(name)) => {
    await sign.filter({ visible: true }).first().waitFor();
    faults.push(...(await findAccessibilityViolations(page)).map((fault) => `${name}: ${fault}`));
  };
  const tap = (name: string | RegExp) => button(page, name).filter({ visible: true }).first().click();
  const openTab = (name: RegExp) => page.getByRole('tab', { name }).click();
  const sheet = page.getByRole('dialog');
  const close = async () => {
    await page.keyboard.press('Escape');
    await expect(sheet).toHaveCount(0);
  };

  await enterAs(page, backend, 'ann');
  await look('home', button(page, 'picture'));
  await tap('menu');
  await look('my circles');
  await close();
  await tap(/^share/);
  await look('share sheet', sheet);
  await close();
  await openTab(/^Discover/);
  await look('discover', button(page, 'search'));
  await openTab(/^Inbox/);
  await look('notifications');
  await openTab(/^Chat/);
  await openTab(/^DMs/i);
  await look('weekend plans');
  await page.getByText('weekend plans').click();
  await look('chat', page.getByRole('textbox'));
  await tap('more options');
  await look('settings of a chat', page.getByText(/leave/));

  await page.goto('/p/poll000001');
  await look('post', page.getByText('Leave a comment'));
  await tap('more options');
  await look('menu of a post', sheet);
  await tap('report');
  await look('report reason');

  await page.goto('/p/text000001');
  await look('thread', page.getByText('reply'));
  await tap('reply');
  await look('Post a comment');

  await page.goto(`/circle/${controls.circle('street food').id}`);
  await look('circle', button(page, /^Comments/));
  await tap('more options');
  await look('menu of a circle', sheet);

  await page.goto(`/profile/${controls.person('ann').id}`);
  await look('profile', button(page, 'Edit profile'));
  await tap('Edit profile');
  await look('edit profile', heading(page, 'edit profile'));
  await page.goBack();
  await tap('settings');
  await tap(/notification/i);
  await look('switches', page.getByRole('switch'));
  expect(faults).toEqual([]);
});

test('the sign-in pages have no accessibility violations and show errors as text', async ({
  page,
  backend,
}) => {
  const { phone } = backend.controls.person('ann');
  await openLandingPage(page);
  await button(page, 'login').waitFor();
  expect(await findAccessibilityViolations(page)).toEqual([]);
  await press(page, 'login');
  await press(page, 'Sign in with phone number');
  await expect(page.getByRole('alert')).toContainText('Terms of Service');
  expect(await findAccessibilityViolations(page)).toEqual([]);
  await page.getByRole('checkbox').click();
  await press(page, 'Sign in with phone number');
  await page.getByLabel('Mobile number').fill(phone);
  expect(await findAccessibilityViolations(page)).toEqual([]);
  await press(page, 'Next');
  await page
    .getByLabel('verification code')
    .fill(backend.controls.smsCode(phone) === '000000' ? '111111' : '000000');
  await expect(page.getByRole('alert')).toHaveText('Invalid verification code');
  expect(await findAccessibilityViolations(page)).toEqual([]);
});
