import { circleToModerate } from '../backend/src/features/circles/sample/circleToModerate.ts';
import { cabinPath, openCircleSettings } from './circles.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: circleToModerate } });

test('a member banned from a message’s menu loses access to the circle until they are unbanned', async ({
  page,
  backend,
  openBrowserAs,
}) => {
  const { controls } = backend;
  const circle = controls.circle('the lindqvist cabin');
  const ben = controls.person('ben').id;
  await controls.sendMessage('ben', circle.chatId, 'who wants a hot tub?');
  const benPage = await openBrowserAs('ben', `/chat/${circle.chatId}`);
  await benPage.getByRole('textbox').fill('I do');
  await openAppAs(page, backend, 'ann', `/chat/${circle.chatId}`);
  await page.getByText('who wants a hot tub?').click({ button: 'right' });
  await button(page, 'ban user').click();
  await expect(page.getByText('are you sure you want to ban this user?')).toBeVisible();
  controls.planResponse('banUserInCircle', { refuse: 'Internal' });
  await button(page, 'yes, ban').click();
  await button(page, 'okay').click();
  expect(circle.members.has(ben)).toBe(true);
  controls.planResponse('banUserInCircle', { loseResponse: true });
  await button(page, 'yes, ban').click();
  await expect(button(page, 'yes, ban')).toHaveCount(0);
  expect([circle.members.has(ben), circle.banned.has(ben)]).toEqual([false, true]);

  // Ben sees this without trying to send his message.
  await expect(benPage.getByText('you are not a participant in this conversation')).toBeVisible();
  await benPage.goto(cabinPath);
  await button(benPage, 'Join').click();
  await expect(benPage.getByText('you are banned')).toBeVisible();

  await page.goto(cabinPath);
  await openCircleSettings(page, 'banned users');
  await expect(page.getByText('50 hrs remaining')).toBeVisible();
  await expect(button(page, 'unban')).toHaveCount(2);
  await button(page, 'unban').first().click();
  await expect(button(page, 'unban')).toHaveCount(1);
  expect(circle.banned.has(ben)).toBe(false);
});

test('a user who never was a member of a circle can be banned from it', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', cabinPath);
  await openCircleSettings(page, 'banned users');
  await expect(button(page, 'unban')).toHaveCount(1);
  await button(page, 'ban user').click();
  await page.getByRole('textbox').fill('cle');
  await expect(button(page, 'ban')).toHaveCount(1);
  await button(page, 'ban').click();
  await button(page, 'ban').last().click();
  await expect(button(page, 'unban')).toHaveCount(2);
});

test('after dismissing the dialog while a ban is in flight, the next user can be searched for and banned', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', cabinPath);
  await openCircleSettings(page, 'banned users');
  await button(page, 'ban user').click();
  const searchField = page.getByRole('textbox');
  await searchField.fill('cle');
  await expect(button(page, 'ban')).toHaveCount(1);
  await button(page, 'ban').click();
  const heldRequest = backend.controls.planResponse('banUserInCircle', { hold: true });
  await button(page, 'ban').last().click();
  await heldRequest.arrived;
  await page.keyboard.press('Escape');
  heldRequest.release();
  await searchField.fill('yuk');
  await expect(button(page, 'yuki')).toBeVisible();
  await button(page, 'ban').click();
  await button(page, 'ban').last().click();
  await expect(button(page, 'unban')).toHaveCount(3);
});

test('an invited user gets one message, even after a lost response, and joins the circle from it', async ({
  page,
  backend,
  openBrowserAs,
}) => {
  const { controls } = backend;
  await openAppAs(page, backend, 'ann', cabinPath);
  await openCircleSettings(page, 'invite users');
  await button(page, 'invite by username').click();
  await page.getByRole('textbox').fill('yuk');
  await expect(button(page, 'invite')).toHaveCount(1);
  controls.planResponse('inviteUsersToCircle', { loseResponse: true });
  await button(page, 'invite').click();
  await button(page, 'okay').click();
  await button(page, 'invite').click();
  await expect(page.getByText('invited')).toBeVisible();

  const { id, messages } = controls.chat('ann', 'yuki');
  expect(messages).toHaveLength(1);
  const yuki = await openBrowserAs('yuki', `/chat/${id}`);
  const joinRequest = controls.planResponse('joinCircles', { hold: true });
  await button(yuki, /^join/i).click();
  await expect(button(yuki, /^join/i)).toHaveAttribute('aria-busy', 'true');
  joinRequest.release();
  await expect
    .poll(() => controls.circle('the lindqvist cabin').members.has(controls.person('yuki').id))
    .toBe(true);
});

test('editing a blacklisted word keeps the old word if saving fails', async ({ page, backend }) => {
  const { controls } = backend;
  const words = controls.circle('the lindqvist cabin').blacklistedWords;
  await openAppAs(page, backend, 'ann', cabinPath);
  await openCircleSettings(page, 'blacklisted words');
  const sheet = page.getByRole('dialog', { name: 'blacklisting a word' });
  const saveWords = () => sheet.getByRole('button', { name: 'add word to the blacklist' }).click();
  await button(page, 'add word to the blacklist').click();
  const field = sheet.getByRole('textbox');
  await field.press('Shift+Tab');
  await expect(button(sheet, 'cancel')).toBeFocused();
  await field.fill(' , ,');
  await expect(sheet.getByRole('button', { name: 'add word to the blacklist' })).toBeDisabled();
  await field.fill(' spam, scam ,, phish');
  const slowRequest = controls.planResponse('addCustomBLWords', { hold: true });
  await saveWords();
  await slowRequest.arrived;
  // The words are saved and listed even if the sheet is dismissed.
  await page.keyboard.press('Escape');
  await expect(sheet).toHaveCount(0);
  slowRequest.release();
  await expect(button(page, 'edit phish')).toBeVisible();
  expect([...words].toSorted()).toEqual(['jackpot', 'phish', 'scam', 'spam', 'timeshare']);

  await button(page, 'edit scam').click();
  await field.fill('scams, swindle');
  controls.planResponse('addCustomBLWords', { refuse: 'Internal' });
  await saveWords();
  await button(page, 'okay').click();
  expect(words.has('scam')).toBe(true);
  await saveWords();
  await expect(button(page, 'edit swindle')).toBeVisible();
  await button(page, 'delete word, timeshare').click();
  await button(page, 'delete word').click();
  await expect(page.getByText('timeshare')).toHaveCount(0);
  expect([...words].toSorted()).toEqual(['jackpot', 'phish', 'scams', 'spam', 'swindle']);
});
