import type { Page } from '@playwright/test';
import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { message, sendMessage, showChats } from './chats.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';
import { signOut } from './signingIn.ts';

test.use({ backendOptions: { scenario: someChats } });

const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name, exact: true });
const chatRow = (page: Page, name: string) => page.getByRole('button', { name });

test('unread messages are counted until the chat is opened', async ({ openBrowserAs }) => {
  const [anna, ben] = [await openBrowserAs('ann'), await openBrowserAs('ben')];
  await expect(tab(ben, 'Chat')).toBeVisible();
  await showChats(anna);
  await chatRow(anna, '@ben').click();
  for (const text of ['one', 'two', 'three']) await sendMessage(anna, text);
  await expect(tab(ben, 'Chat, 1 unread')).toBeVisible();
  await showChats(ben);
  await expect(chatRow(ben, '@ann')).toHaveText(/three.*M3$/);
  await chatRow(ben, '@ann').click();
  await expect(message(ben, 'three')).toBeVisible();
  await ben.getByRole('button', { name: 'back' }).click();
  for (let visit = 0; visit < 2; visit++) {
    await expect(chatRow(ben, '@ann')).toHaveText(/three.*M$/);
    await expect(tab(ben, 'Chat')).toBeVisible();
    await ben.reload();
    await showChats(ben);
  }
});

for (const loseResponse of [false, true])
  test(`the list shows a message that was still being sent when the user left the chat${loseResponse ? ', even if the response is lost' : ''}`, async ({
    page,
    backend,
  }) => {
    await openAppAs(page, backend, 'ann');
    await showChats(page);
    await chatRow(page, '@ben').click();
    const sendRequest = backend.controls.planResponse('sendChatMessage', { hold: true, loseResponse });
    await sendMessage(page, 'on my way');
    await sendRequest.arrived;
    await button(page, 'back').click();
    await expect(chatRow(page, '@ben')).toBeVisible();
    // Time for the list to load without the message.
    await page.waitForTimeout(500);
    sendRequest.release();
    await expect(chatRow(page, '@ben')).toContainText('on my way');
  });

test('a message whose deletion was in flight when the user left the chat disappears from the list', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  await showChats(page);
  await chatRow(page, '@ben').click();
  await sendMessage(page, 'wrong chat');
  await message(page, 'wrong chat').click({ button: 'right' });
  await button(page, 'delete message').click();
  const deleteRequest = backend.controls.planResponse('deleteMessage', { hold: true });
  await button(page, 'delete message').last().click();
  await deleteRequest.arrived;
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'back').click();
  await expect(chatRow(page, '@ben')).toContainText('wrong chat');
  // Time for the list to load with the message.
  await page.waitForTimeout(500);
  deleteRequest.release();
  await expect(chatRow(page, '@ben')).not.toContainText('wrong chat');
});

test('the tab bar below an open chat leads to the other tabs and the chat list, also after a reload', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  await showChats(page);
  await chatRow(page, '@ben').click();
  await expect(message(page, /./)).not.toHaveCount(0);
  await tab(page, 'Home').click();
  await expect(page).toHaveURL('/');
  await expect(tab(page, 'Home')).toHaveAttribute('aria-selected', 'true');
  await showChats(page);
  await chatRow(page, '@ben').click();
  await expect(message(page, /./)).not.toHaveCount(0);
  await page.reload();
  await expect(message(page, /./)).not.toHaveCount(0);
  await showChats(page);
  await expect(chatRow(page, '@ben')).toBeVisible();
});

test('after returning from a chat to the first tab, the browser’s back button leaves the app', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  await showChats(page);
  await chatRow(page, '@ben').click();
  await tab(page, 'Home').click();
  await expect(page).toHaveURL('/');
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('after changing to a new tab from a chat, the browser’s back button opens no closed page', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  await showChats(page);
  await chatRow(page, 'weekend plans').click();
  await button(page, 'more options').last().click();
  await tab(page, 'members').click();
  await button(page, 'ben').click();
  await button(page, 'Chat').click();
  await expect(page).toHaveTitle(/@ben/);
  await tab(page, 'Inbox').click();
  await expect(page).toHaveURL('/');
  await page.goBack();
  await expect(tab(page, 'Home')).toHaveAttribute('aria-selected', 'true');
});

test('a member searches for a group chat and leaves it after confirming', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await showChats(page);
  await expect(chatRow(page, '@ben')).toBeVisible();
  await page.getByRole('textbox', { name: 'chat search' }).fill('weekend');
  await expect(chatRow(page, '@ben')).toHaveCount(0);
  const leaveGroup = async (buttonName: string) => {
    await page.getByRole('button', { name: 'more options' }).click();
    await page.getByRole('button', { name: 'leave group' }).click();
    await expect(page.getByText('are you sure you want to leave this group?')).toBeVisible();
    await page.getByRole('button', { name: buttonName }).last().click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  await leaveGroup('cancel');
  backend.controls.planResponse('leaveChat', { refuse: 'Internal' });
  await leaveGroup('yes, leave');
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(chatRow(page, 'weekend plans')).toBeVisible();
  await leaveGroup('yes, leave');
  await expect(chatRow(page, 'weekend plans')).toHaveCount(0);
  await page.getByRole('textbox', { name: 'chat search' }).fill('');
  await expect(chatRow(page, '@ben')).toBeVisible();
  await expect(chatRow(page, 'weekend plans')).toHaveCount(0);
});

test('a chat that gets a new message becomes visible if the list is scrolled to the top', async ({
  page,
  backend,
}) => {
  const { controls } = backend;
  // A short window, so that the list scrolls.
  await page.setViewportSize({ width: 390, height: 320 });
  await openAppAs(page, backend, 'ann');
  await showChats(page);
  for (const name of ['ben', 'cleo']) {
    await controls.sendMessage(name, controls.chat('ann', name).id, 'hello');
    await expect(chatRow(page, `@${name}`)).toHaveText(/hello/);
    await expect(chatRow(page, `@${name}`)).toBeInViewport({ ratio: 1 });
  }
});

test('the chat feed shows new messages live, and swiping cycles through all chat sections', async ({
  openBrowserAs,
}) => {
  const [anna, ben] = [await openBrowserAs('ann'), await openBrowserAs('ben')];
  await showChats(anna, 'my circles');
  await showChats(ben, 'chat feed');
  await chatRow(anna, 'street food').click();
  await sendMessage(anna, 'dumplings at noon');
  // This text is in the list of circles next to the feed. The feed has the image below.
  await expect(ben.getByText('dumplings at noon', { exact: true })).toBeVisible();
  await expect(ben.getByRole('img', { name: '@ann: dumplings at noon' })).toBeVisible();
  await ben.mouse.move(200, 400);
  for (const section of ['my circles', 'Dms', 'chat feed']) {
    await ben.mouse.wheel(300, 0);
    await expect(tab(ben, section)).toHaveAttribute('aria-selected', 'true');
    await ben.waitForTimeout(500);
  }
  await ben.getByRole('button', { name: 'street food', exact: true }).click();
  await expect(ben.getByRole('textbox', { name: 'write a message' })).toBeVisible();
  await expect(message(ben, 'dumplings at noon')).toBeVisible();
});

test('a message draft survives a reload and is deleted on sign-out', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  const field = page.getByRole('textbox', { name: 'write a message' });
  const readStorage = () => page.evaluate(() => JSON.stringify(localStorage));
  await showChats(page);
  await chatRow(page, '@ben').click();
  await field.fill('dear ben');
  await page.reload();
  await expect(field).toHaveValue('dear ben');
  await page.getByRole('button', { name: 'back' }).click();
  expect(await readStorage()).toContain('dear ben');
  await signOut(page);
  await expect.poll(readStorage).not.toContain('dear ben');
});

test('a message that fails after its chat was closed shows an error and is marked in the chat list', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  await showChats(page);
  await chatRow(page, '@ben').click();
  const refusedRequest = backend.controls.planResponse('sendChatMessage', { hold: true, refuse: 'Internal' });
  await sendMessage(page, 'see you at eight');
  await refusedRequest.arrived;
  await page.getByRole('button', { name: 'back' }).click();
  await expect(chatRow(page, '@cleo')).toBeVisible();
  refusedRequest.release();
  await expect(page.getByRole('alert')).toContainText('@ben: “see you at eight”');
  await page.getByRole('button', { name: 'okay' }).click();
  await expect(chatRow(page, '@ben')).toHaveText(/not sent/);
  await page.reload();
  await showChats(page);
  await expect(chatRow(page, '@ben')).toHaveText(/not sent/);
});

test('a chat list that failed to load can be retried', async ({ page, backend }) => {
  backend.controls.planResponse('chatsConnection', { refuse: 'Internal' });
  await openAppAs(page, backend, 'ann');
  await showChats(page);
  await page.getByRole('button', { name: 'try again' }).click();
  await expect(chatRow(page, '@ben')).toBeVisible();
});
