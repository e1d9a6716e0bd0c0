import type { Page } from '@playwright/test';
import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { message, sendMessage, showChats } from './chats.ts';
import { choosePicturesInPanel } from './choosePictures.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';
import { answerPermissionsPage, clickButton, signIn, signOut } from './signingIn.ts';

test.use({ backendOptions: { scenario: someChats, singleUseRefreshTokens: true } });

const landingButton = (page: Page) => button(page, "let's get started");
const messageField = (page: Page) => page.getByRole('textbox', { name: 'write a message' });
const notSentLabel = (page: Page) => page.getByText('not sent', { exact: true });

async function openTab(page: Page, path: string) {
  const tab = await page.context().newPage();
  await tab.goto(path);
  return tab;
}

test('all browser tabs share one session, but a draft belongs to a single tab until that closes', async ({
  page,
  backend,
}) => {
  const { controls } = backend;
  const chat = `/chat/${controls.chat('ann', 'ben').id}`;
  await openAppAs(page, backend, 'ann', chat);
  controls.planResponse('sendChatMessage', { refuse: 'Internal' });
  await sendMessage(page, 'dear ben');
  await clickButton(page, 'okay');
  await messageField(page).fill('half a thought');

  const popupOpened = page.waitForEvent('popup');
  await page.evaluate(() => void window.open(location.href));
  const duplicateTab = await popupOpened;
  await expect(message(duplicateTab, /./)).not.toHaveCount(0);
  await expect(messageField(duplicateTab)).toHaveValue('');
  await expect(notSentLabel(duplicateTab)).toHaveCount(0);

  // A new tab takes over the draft of a closed tab.
  await page.close();
  const newTab = await openTab(duplicateTab, chat);
  await expect(messageField(newTab)).toHaveValue('half a thought');
  await expect(notSentLabel(newTab)).toHaveCount(1);

  await clickButton(newTab, 'back');
  await signOut(newTab);
  for (const tab of [newTab, duplicateTab]) await expect(landingButton(tab)).toBeVisible();
  expect(await newTab.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/half a thought|GQL/);
  await signIn(duplicateTab, backend, 'ben');
  await answerPermissionsPage(duplicateTab);
  await expect(newTab.getByRole('tab', { name: 'Chat' })).toBeVisible();
  await newTab.goto(chat);
  await expect(message(newTab, /./)).not.toHaveCount(0);
  await expect(notSentLabel(newTab)).toHaveCount(0);
  await expect(messageField(newTab)).toHaveValue('');
});

test('drafts from unloaded tabs are restored in a new tab, and return to a tab that is reopened', async ({
  page,
  backend,
}) => {
  const { controls } = backend;
  const [benChatPath, cleoChatPath] = ['ben', 'cleo'].map((name) => `/chat/${controls.chat('ann', name).id}`);
  await openAppAs(page, backend, 'ann', benChatPath);
  await messageField(page).fill('half a thought');
  const secondTab = await openTab(page, cleoChatPath!);
  await messageField(secondTab).fill('the other half');
  await choosePicturesInPanel(button(secondTab, 'attach a picture'), 1);
  await expect(button(secondTab, 'remove the picture')).toBeVisible();
  // Simulates a browser that unloads tabs to save memory. They load again when the user returns.
  for (const tab of [page, secondTab]) await tab.goto('about:blank');

  const newTab = await openTab(page, cleoChatPath!);
  await expect(messageField(newTab)).toHaveValue('the other half');
  await expect(button(newTab, 'remove the picture')).toBeVisible();
  await newTab.goto(benChatPath!);
  await expect(messageField(newTab)).toHaveValue('half a thought');

  await page.goBack();
  await expect(messageField(page)).toHaveValue('half a thought');
  await newTab.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(messageField(newTab)).toHaveValue('');
  await expect(message(newTab, /./)).not.toHaveCount(0);
});

test('two drafts for the same chat from different tabs are both kept after signing in again', async ({
  page,
  backend,
}) => {
  const { controls } = backend;
  const chat = `/chat/${controls.chat('ann', 'ben').id}`;
  await openAppAs(page, backend, 'ann', chat);
  await messageField(page).fill('one thought');
  const secondTab = await openTab(page, chat);
  await messageField(secondTab).fill('another thought');
  for (const tab of [page, secondTab]) await tab.goto('about:blank');

  const newTab = await openTab(page, chat);
  await expect(messageField(newTab)).toHaveValue(/thought/);
  controls.endSessions('ann');
  await expect(landingButton(newTab)).toBeVisible();
  await signIn(newTab, backend, 'ann');
  await answerPermissionsPage(newTab);
  await showChats(newTab);
  await button(newTab, /^@ben/).first().click();
  await expect(messageField(newTab)).toHaveValue(/thought/);
  for (const text of ['', 'something new']) await messageField(newTab).fill(text);
  expect(await newTab.evaluate(() => JSON.stringify(localStorage))).toMatch(/one thought|another thought/);
});

test('a suspended tab doesn’t send its messages as another user who signed in since', async ({
  page,
  backend,
}) => {
  const { controls } = backend;
  // A suspended tab receives no storage events.
  await page.addInitScript(() =>
    window.addEventListener('storage', (event) => event.stopImmediatePropagation()),
  );
  await openAppAs(page, backend, 'ann', `/chat/${controls.chat('ann', 'ben').id}`);
  const sendRequest = controls.planResponse('sendChatMessage', { hold: true, refuse: 'Unauthenticated' });
  await sendMessage(page, 'dear ben');
  await sendRequest.arrived;

  const otherTab = await openTab(page, '/');
  await signOut(otherTab);
  await signIn(otherTab, backend, 'ben');
  await answerPermissionsPage(otherTab);
  await expect(otherTab.getByRole('tab', { name: 'Chat' })).toBeVisible();
  sendRequest.release();
  await expect(page.getByRole('button', { name: /^@ben/ }).first()).toBeVisible();
  expect(controls.requests.of('sendChatMessage')).toHaveLength(1);
  // The browser's forward button doesn't open the previous user's chat.
  await expect(page).toHaveURL(/\/$/);
  await page.goForward();
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/\/$/);

  await signOut(otherTab);
  await expect(landingButton(otherTab)).toBeVisible();
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
  await expect(landingButton(page)).toBeVisible();
});

test('several tabs refresh their expired token only once', async ({ page, backend }) => {
  const { controls } = backend;
  const { id } = controls.person('ann');
  controls.shortenTokens();
  await openAppAs(page, backend, 'ann');
  const tabs = [page, ...(await Promise.all(['/', '/'].map((path) => openTab(page, path))))];
  await expect.poll(() => controls.countSubscribers(id)).toBe(tabs.length);
  controls.skipTime(25);
  await expect.poll(() => controls.requests.of('refreshTokens').length).toBe(1);
  await expect.poll(() => controls.countSubscribers(id)).toBe(tabs.length);
  for (const tab of tabs) await expect(tab.getByRole('tab', { name: 'Home' })).toBeVisible();
  expect(controls.requests.of('refreshTokens')).toHaveLength(1);
});
