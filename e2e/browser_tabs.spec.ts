import type { Page } from '@playwright/test';
import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { message, showChats, write } from './chats.ts';
import { choosePicturesInPanel } from './choosePictures.ts';
import { button, enterAs, expect, test } from './fixtures.ts';
import { answerPermissionsPage, press, signIn, signOut } from './signingIn.ts';

test.use({ backendOptions: { scenario: someChats, singleUseRefreshTokens: true } });

const landing = (page: Page) => button(page, "let's get started");
const field = (page: Page) => page.getByRole('textbox', { name: 'write a message' });
const notSent = (page: Page) => page.getByText('not sent', { exact: true });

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
  await enterAs(page, backend, 'ann', chat);
  controls.planResponse('sendChatMessage', { refuse: 'Internal' });
  await write(page, 'dear ben');
  await press(page, 'okay');
  await field(page).fill('half a thought');

  const copied = page.waitForEvent('popup');
  await page.evaluate(() => void window.open(location.href));
  const copy = await copied;
  await expect(message(copy, /./)).not.toHaveCount(0);
  await expect(field(copy)).toHaveValue('');
  await expect(notSent(copy)).toHaveCount(0);

  // The next tab takes over the draft of a closed one.
  await page.close();
  const next = await openTab(copy, chat);
  await expect(field(next)).toHaveValue('half a thought');
  await expect(notSent(next)).toHaveCount(1);

  await press(next, 'back');
  await signOut(next);
  for (const tab of [next, copy]) await expect(landing(tab)).toBeVisible();
  expect(await next.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/half a thought|GQL/);
  await signIn(copy, backend, 'ben');
  await answerPermissionsPage(copy);
  await expect(next.getByRole('tab', { name: 'Chat' })).toBeVisible();
  await next.goto(chat);
  await expect(message(next, /./)).not.toHaveCount(0);
  await expect(notSent(next)).toHaveCount(0);
  await expect(field(next)).toHaveValue('');
});

test('drafts from unloaded tabs are restored in a new tab, and return to a tab that is reopened', async ({
  page,
  backend,
}) => {
  const { controls } = backend;
  const [withBen, withCleo] = ['ben', 'cleo'].map((name) => `/chat/${controls.chat('ann', name).id}`);
  await enterAs(page, backend, 'ann', withBen);
  await field(page).fill('half a thought');
  const second = await openTab(page, withCleo!);
  await field(second).fill('the other half');
  await choosePicturesInPanel(button(second, 'attach a picture'), 1);
  await expect(button(second, 'remove the picture')).toBeVisible();
  // Simulates a browser that unloads tabs to save memory. They load again when the user returns.
  for (const tab of [page, second]) await tab.goto('about:blank');

  const next = await openTab(page, withCleo!);
  await expect(field(next)).toHaveValue('the other half');
  await expect(button(next, 'remove the picture')).toBeVisible();
  await next.goto(withBen!);
  await expect(field(next)).toHaveValue('half a thought');

  await page.goBack();
  await expect(field(page)).toHaveValue('half a thought');
  await next.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(field(next)).toHaveValue('');
  await expect(message(next, /./)).not.toHaveCount(0);
});

test('two drafts for the same chat from different tabs are both kept after signing in again', async ({
  page,
  backend,
}) => {
  const { controls } = backend;
  const chat = `/chat/${controls.chat('ann', 'ben').id}`;
  await enterAs(page, backend, 'ann', chat);
  await field(page).fill('one thought');
  const second = await openTab(page, chat);
  await field(second).fill('another thought');
  for (const tab of [page, second]) await tab.goto('about:blank');

  const next = await openTab(page, chat);
  await expect(field(next)).toHaveValue(/thought/);
  controls.endSessions('ann');
  await expect(landing(next)).toBeVisible();
  await signIn(next, backend, 'ann');
  await answerPermissionsPage(next);
  await showChats(next);
  await button(next, /^@ben/).first().click();
  await expect(field(next)).toHaveValue(/thought/);
  for (const text of ['', 'something new']) await field(next).fill(text);
  expect(await next.evaluate(() => JSON.stringify(localStorage))).toMatch(/one thought|another thought/);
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
  await enterAs(page, backend, 'ann', `/chat/${controls.chat('ann', 'ben').id}`);
  const sent = controls.planResponse('sendChatMessage', { hold: true, refuse: 'Unauthenticated' });
  await write(page, 'dear ben');
  await sent.arrived;

  const other = await openTab(page, '/');
  await signOut(other);
  await signIn(other, backend, 'ben');
  await answerPermissionsPage(other);
  await expect(other.getByRole('tab', { name: 'Chat' })).toBeVisible();
  sent.release();
  await expect(page.getByRole('button', { name: /^@ben/ }).first()).toBeVisible();
  expect(controls.requests.of('sendChatMessage')).toHaveLength(1);

  await signOut(other);
  await expect(landing(other)).toBeVisible();
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
  await expect(landing(page)).toBeVisible();
});

test('several tabs refresh their expired token only once', async ({ page, backend }) => {
  const { controls } = backend;
  const { id } = controls.person('ann');
  controls.useShortTokens();
  await enterAs(page, backend, 'ann');
  const tabs = [page, ...(await Promise.all(['/', '/'].map((path) => openTab(page, path))))];
  await expect.poll(() => controls.countSubscribers(id)).toBe(tabs.length);
  controls.skipTime(25);
  await expect.poll(() => controls.requests.of('refreshTokens').length).toBe(1);
  await expect.poll(() => controls.countSubscribers(id)).toBe(tabs.length);
  for (const tab of tabs) await expect(tab.getByRole('tab', { name: 'Home' })).toBeVisible();
  expect(controls.requests.of('refreshTokens')).toHaveLength(1);
});
