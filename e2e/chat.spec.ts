import type { Page } from '@playwright/test';
import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { message, sendMessage } from './chats.ts';
import { choosePicturesInPanel, createPhotoWithLocation, createPictures } from './choosePictures.ts';
import { button, expect, openAppAs, switchOnFeature, test as base } from './fixtures.ts';
import { signOut } from './signingIn.ts';

const test = base.extend<{
  /** Opens a chat, found by its name or its participants, as another user. */
  openChat(username: string, ...names: string[]): Promise<Page>;
}>({
  openChat: async ({ backend, openBrowserAs }, provide) =>
    provide(async (username, ...names) => {
      const page = await openBrowserAs(username, `/chat/${backend.controls.chat(...names).id}`);
      await expect(page.getByRole('textbox')).toBeVisible();
      return page;
    }),
});
test.use({ backendOptions: { scenario: someChats } });

/** Opens a message's menu and taps these buttons in it, one after the other. */
async function chooseInMenu(page: Page, text: string, ...buttons: string[]) {
  // A message in flight is pale and has no menu.
  await expect(message(page, text).locator('..')).toHaveCSS('filter', 'none');
  await message(page, text).click({ button: 'right' });
  for (const name of buttons) await page.getByRole('button', { name, exact: true }).last().click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

/** Scrolls up to the first message. Returns all texts, oldest first. */
async function readAllMessages(page: Page): Promise<string[]> {
  const messages: string[] = [];
  await page.mouse.move(200, 300);
  for (let emptyScrolls = 0; emptyScrolls < 3;) {
    const visibleMessages = await page.getByRole('article').evaluateAll((rows) =>
      rows
        .map((row) => ({ ...row.getBoundingClientRect().toJSON(), text: row.parentElement!.innerText }))
        .filter(({ top, bottom }) => bottom > 64 && top < 700)
        .sort((a, b) => a.top - b.top)
        .map(({ text }) => text.replaceAll('\n', ' ')),
    );
    const knownIndex = visibleMessages.findIndex((text) => text === messages[0]);
    const olderMessages = knownIndex < 0 ? visibleMessages : visibleMessages.slice(0, knownIndex);
    messages.unshift(...olderMessages);
    emptyScrolls = olderMessages.length > 0 ? 0 : emptyScrolls + 1;
    await page.mouse.wheel(0, -500);
    await page.waitForTimeout(150);
  }
  return messages;
}

test('two members send, react to, delete and reply to messages', async ({ openChat }) => {
  const anna = await openChat('ann', 'ann', 'ben');
  const ben = await openChat('ben', 'ann', 'ben');
  const pages = [anna, ben];
  await sendMessage(anna, 'hello');
  for (const page of pages) await expect(message(page, /^hello$/)).toHaveCount(1);

  const expectText = async (text: string) => {
    for (const page of pages) await expect(message(page, 'hello')).toHaveText(text);
  };
  await message(ben, 'hello').dblclick();
  await expectText('hello❤️1');
  // An accidental double tap doesn't remove the reaction again.
  await message(ben, 'hello').click({ button: 'right' });
  await ben.getByRole('button', { name: '👍', exact: true }).dblclick();
  await expect(ben.getByRole('dialog')).toHaveCount(0);
  await expectText('hello👍1');
  await chooseInMenu(ben, 'hello', '👍');
  await expectText('hello');
  await message(ben, 'hello').click({ button: 'right' });
  await expect(ben.getByRole('dialog')).toBeVisible();
  await ben.mouse.click(20, 200);
  await expect(ben.getByRole('dialog')).toHaveCount(0);

  // Repeated taps don't confirm the dialog that slides in under the finger.
  await message(anna, 'hello').click({ button: 'right' });
  await anna.waitForTimeout(400);
  const { x, y, height } = (await button(anna, 'delete message').boundingBox())!;
  for (const pause of [0, 70, 20, 20, 20]) {
    await anna.waitForTimeout(pause);
    await anna.mouse.click(x + 20, y + height / 2);
  }
  await expect(async () => {
    await anna.keyboard.press('Escape');
    await expect(anna.getByRole('dialog')).toHaveCount(0, { timeout: 500 });
  }).toPass();
  await expect(message(anna, 'hello')).toHaveCount(1);
  await chooseInMenu(anna, 'hello', 'delete message', 'delete message');
  for (const page of pages) await expect(message(page, 'hello')).toHaveCount(0);
  // The focus moves to the control next to the deleted message.
  await expect(button(anna, 'attach a picture')).toBeFocused();

  // The user can type a reply at once, while the menu is still fading out.
  await message(ben, /./).last().click({ button: 'right' });
  await ben.getByRole('button', { name: 'reply', exact: true }).click();
  await ben.keyboard.type('good morning');
  await ben.keyboard.press('Enter');
  await expect(message(anna, 'good morning')).toBeVisible();
});

test('a new long message is fully in view', async ({ openChat, backend }) => {
  const anna = await openChat('ann', 'ann', 'ben');
  const longText = 'we walk along the canal until somebody complains. '.repeat(5);
  await sendMessage(anna, `mine: ${longText}`);
  await backend.controls.sendMessage('ben', backend.controls.chat('ann', 'ben').id, `yours: ${longText}`);
  for (const beginning of ['mine', 'yours'])
    await expect(message(anna, `${beginning}: ${longText.trim()}`)).toBeInViewport({ ratio: 1 });
});

test('an open chat shows local times and days after the device’s time zone changes', async ({
  page,
  context,
  backend,
}) => {
  const { id, messages } = backend.controls.chat('ann', 'ben');
  for (const sent of messages) sent.createdAt = '2026-06-15T20:00:00.000Z';
  const cdpSession = await context.newCDPSession(page);
  for (const [timezoneId, day, hour] of [
    ['Europe/Berlin', 'jun 15', '10:00 PM'],
    ['Asia/Tokyo', 'jun 16', '5:00 AM'],
  ] as const) {
    await cdpSession.send('Emulation.setTimezoneOverride', { timezoneId });
    if (page.url() === 'about:blank') await openAppAs(page, backend, 'ann', `/chat/${id}`);
    else await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await expect(page.getByText(day, { exact: true })).toHaveCount(1);
    await expect(page.getByText(hour, { exact: true })).toHaveCount(messages.length);
  }
});

test('pictures are sent without their location and open full screen, and an unreadable file is left out', async ({
  openChat,
  backend,
}) => {
  const anna = await openChat('ann', 'ann', 'ben');
  const ben = await openChat('ben', 'ann', 'ben');
  const heicPhoto = { name: 'photo.heic', mimeType: 'image/heic', buffer: Buffer.from('....ftypheic') };
  const files = [...createPictures(1), heicPhoto, createPhotoWithLocation('at home')];
  await choosePicturesInPanel(anna.getByRole('button', { name: 'attach a picture' }), files);
  await expect(anna.getByRole('alert')).toContainText('this file can’t be opened');
  await anna.getByRole('button', { name: 'okay' }).click();
  await sendMessage(anna, 'look');
  await message(ben, 'look').getByRole('button', { name: 'photo' }).last().click();
  const { width, height } = ben.viewportSize()!;
  const picture = ben.getByRole('img', { name: 'picture' });
  await expect(picture).toHaveCount(1);
  await expect.poll(() => picture.boundingBox()).toEqual({ x: 0, y: 0, width, height });
  const { attachmentIds } = backend.controls.chat('ann', 'ben').messages.at(-1)!;
  const sent = attachmentIds.map((id) => Buffer.from(backend.data.files.get(id)!.bytes));
  expect(sent.map((bytes) => bytes.includes('at home'))).toEqual([false, false]);
});

test('a sent picture stays visible while its stored copy loads', async ({ openChat, backend }) => {
  const anna = await openChat('ann', 'ann', 'ben');
  let isRequested = false;
  await anna.route('**/media/files/**', () => void (isRequested = true));
  await choosePicturesInPanel(anna.getByRole('button', { name: 'attach a picture' }), 1);
  await sendMessage(anna, 'look');
  await expect.poll(() => isRequested).toBe(true);
  expect(backend.controls.chat('ann', 'ben').messages.at(-1)).toMatchObject({ content: 'look' });
  const visiblePicture = message(anna, 'look').locator('img[src^="blob:"]');
  await expect(visiblePicture).toHaveCSS('opacity', '1');
  expect(await visiblePicture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
});

test('an unsent picture survives a reload and is deleted on sign-out', async ({ openChat, backend }) => {
  const anna = await openChat('ann', 'ann', 'ben');
  const removeButton = anna.getByRole('button', { name: 'remove the picture' });
  await choosePicturesInPanel(anna.getByRole('button', { name: 'attach a picture' }), 1);
  await expect(removeButton).toHaveCount(1);
  await anna.reload();
  await expect(removeButton).toHaveCount(1);
  backend.controls.planResponse('sendChatMessage', { refuse: 'Internal' });
  await sendMessage(anna, 'look');
  await anna.getByRole('button', { name: 'okay' }).click();
  await anna.reload();
  await chooseInMenu(anna, 'look', 'resend message');
  await expect(anna.getByText('not sent')).toHaveCount(0);
  // A message in flight isn't marked as "not sent" either.
  const getLastMessage = () => backend.controls.chat('ann', 'ben').messages.at(-1);
  await expect.poll(getLastMessage).toMatchObject({ content: 'look', attachmentIds: [expect.any(String)] });

  const countStoredFiles = () =>
    anna.evaluate(
      () =>
        new Promise((resolve) => {
          const openRequest = indexedDB.open('kept files');
          openRequest.onsuccess = () => {
            const all = openRequest.result.transaction('files').objectStore('files').count();
            all.onsuccess = () => resolve(all.result);
          };
        }),
    );
  await expect.poll(countStoredFiles).toBe(0);
  await choosePicturesInPanel(anna.getByRole('button', { name: 'attach a picture' }), 1);
  await expect.poll(countStoredFiles).toBe(1);
  await anna.getByRole('button', { name: 'back' }).click();
  await signOut(anna);
  await expect.poll(countStoredFiles).toBe(0);
});

test('a message that failed to send stays in the chat and can be resent', async ({ openChat, backend }) => {
  const anna = await openChat('ann', 'street food');
  const ben = await openChat('ben', 'street food');
  backend.controls.planResponse('sendChatMessage', { refuse: 'PermissionDenied' });
  await sendMessage(anna, 'may I?');
  await expect(anna.getByRole('alert')).toContainText('Chatting was disabled by the moderators');
  await anna.getByRole('button', { name: 'okay' }).click();
  await expect(anna.getByText('not sent')).toBeVisible();
  await expect(anna.getByRole('textbox')).toHaveValue('');
  await message(anna, 'may I?').click({ button: 'right' });
  await expect(anna.getByText('message not sent')).toBeVisible();
  await anna.getByRole('button', { name: 'resend message' }).click();
  for (const page of [anna, ben]) await expect(message(page, 'may I?')).toHaveCount(1);
  await expect(anna.getByText('not sent')).toHaveCount(0);
});

test('after a lost connection, a chat catches up on all new and deleted messages', async ({
  openChat,
  backend,
}) => {
  const anna = await openChat('ann', 'ann', 'ben');
  const ben = await openChat('ben', 'ann', 'ben');
  await expect(message(ben, /./)).toHaveCount(await message(anna, /./).count());
  await ben.context().setOffline(true);
  backend.controls.cutWebsockets();
  const chat = backend.controls.chat('ann', 'ben').id;
  for (let i = 1; i < 60; i++)
    await backend.controls.sendMessage(
      'ann',
      chat,
      i === 30 ? `${backend.url}/c/street%20food` : `number ${i}.`,
    );
  await sendMessage(anna, 'number 60.');
  for (const deletedText of ['number 60.', 'number 58.', 'number 57.'])
    await chooseInMenu(anna, deletedText, 'delete message', 'delete message');
  await ben.context().setOffline(false);
  await expect(message(ben, 'number 59.')).toBeVisible({ timeout: 30_000 });
  const annMessages = await readAllMessages(anna);
  expect(annMessages).toHaveLength(6 + 57);
  expect(annMessages.find((text) => text.includes('/c/street'))).toContain(
    'stalls, carts and the people behind them',
  );
  expect(await readAllMessages(ben)).toEqual(annMessages);
});

test('two members see the same messages despite errors, delays and lost responses', async ({
  openChat,
  backend,
}) => {
  const anna = await openChat('ann', 'ann', 'ben');
  const ben = await openChat('ben', 'ann', 'ben');
  const outcomes = [
    { refuse: 'Internal' } as const,
    { loseResponse: true },
    { delay: 300 },
    {},
    { status: 502 },
  ];
  for (let i = 0; i < 40; i++) {
    backend.controls.planResponse('sendChatMessage', outcomes[i % outcomes.length]!);
    await sendMessage([anna, ben][i % 2]!, `number ${i}.`);
  }
  // 16 of 40 fail.
  const { messages: storedMessages } = backend.controls.chat('ann', 'ben');
  await expect(() => expect(storedMessages.length).toBe(6 + 24)).toPass();
  const closeErrorSheet = async (page: Page) => page.getByRole('button', { name: 'okay' }).click();
  await closeErrorSheet(anna);
  await closeErrorSheet(ben);
  const [annMessages, benMessages] = [await readAllMessages(anna), await readAllMessages(ben)];
  const removeUnsent = (texts: string[]) => texts.filter((text) => !text.endsWith('not sent'));
  expect(removeUnsent(annMessages)).toEqual(storedMessages.map(({ content }) => content));
  expect(removeUnsent(benMessages)).toEqual(removeUnsent(annMessages));
  expect(annMessages.length + benMessages.length - 2 * removeUnsent(annMessages).length).toBe(16);
});

test('new messages don’t move the view of a member who reads older ones', async ({ openChat, backend }) => {
  const ben = await openChat('ben', 'ann', 'ben');
  const chat = backend.controls.chat('ann', 'ben').id;
  for (let i = 1; i <= 80; i++) await backend.controls.sendMessage('ann', chat, `number ${i}.`);
  await expect(message(ben, 'number 80.')).toBeVisible();
  const oldMessage = message(ben, 'number 20.');
  const scrollUp = () =>
    expect(async () => {
      await ben.mouse.wheel(0, -300);
      await expect(oldMessage).toBeInViewport({ ratio: 1, timeout: 100 });
    }).toPass();
  await ben.mouse.move(200, 400);
  await scrollUp();
  await ben.waitForTimeout(500);
  const position = await oldMessage.boundingBox();
  for (let i = 81; i <= 100; i++) await backend.controls.sendMessage('ann', chat, `number ${i}.`);
  await ben.waitForTimeout(500);
  expect(await oldMessage.boundingBox()).toEqual(position);
  await ben.getByRole('button', { name: 'newest messages' }).click();
  await expect(message(ben, 'number 100.')).toBeInViewport();
  // Scrolling works even when the button reappears under the mouse.
  await scrollUp();
});

test('typing @ in a group chat suggests members to mention', async ({ page: ben, openChat, backend }) => {
  await switchOnFeature(ben, 'mentionUserInChatEnabled');
  await openAppAs(ben, backend, 'ben', `/chat/${backend.controls.chat('weekend plans').id}`);
  const field = ben.getByRole('textbox');
  const everyoneSuggestion = ben.getByText('mention everyone in the chat');
  await field.pressSequentially('hey @cl');
  await expect(everyoneSuggestion).toBeVisible();
  await ben.keyboard.press('Enter');
  await expect(field).toHaveValue('hey @cleo ');
  await field.fill('');
  await field.pressSequentially('hi @an');
  await expect(everyoneSuggestion).toBeVisible();
  await ben.getByRole('button', { name: /^ann/ }).last().click();
  await expect(field).toHaveValue('hi @ann ');
  await expect(field).toBeFocused();
  await ben.keyboard.press('Enter');
  const cleo = await openChat('cleo', 'weekend plans');
  await expect(message(cleo, 'hi @ann')).toHaveCount(1);
  expect(backend.controls.chat('weekend plans').messages.at(-1)!.content).toBe('hi @ann ');
});

test('tapping a mention opens the profile, and tapping anywhere on an invitation opens the circle', async ({
  openChat,
}) => {
  const anna = await openChat('ann', 'weekend plans');
  const invitation = message(anna, 'sent you an invite');
  await invitation.getByText('3 members').click();
  await expect(anna).toHaveURL(/\/circle\//);
  await anna.goBack();
  await message(anna, 'boat rules').getByText('@cleo').click();
  await expect(anna).toHaveURL(/\/profile\//);
});

test('a non-member can read a circle’s chat, but write and react only after joining', async ({
  openBrowserAs,
  backend,
}) => {
  const { controls } = backend;
  const chat = controls.chat('street food');
  await controls.sendMessage('ben', chat.id, 'dumplings?');
  const cleo = await openBrowserAs('cleo', `/chat/${chat.id}`);
  await message(cleo, 'dumplings?').dblclick();
  await chooseInMenu(cleo, 'dumplings?', 'copy text');
  await message(cleo, 'dumplings?').click({ button: 'right' });
  await expect(cleo.getByRole('button', { name: 'copy text' })).toBeVisible();
  await expect(cleo.getByRole('button', { name: '❤️' })).toHaveCount(0);
  await cleo.keyboard.press('Escape');
  expect(controls.requests.of('reactToMessage')).toHaveLength(0);

  await expect(cleo.getByText("chat is disabled or you're missing permissions")).toBeVisible();
  await cleo.getByRole('button', { name: 'street food' }).click();
  await cleo.getByRole('button', { name: 'join' }).click();
  await cleo.keyboard.press('Escape');
  await sendMessage(cleo, 'yes please');
  await message(cleo, 'dumplings?').dblclick();
  await expect(message(cleo, 'dumplings?')).toHaveText(/❤️1/);
  expect(chat.messages.at(-1)!.content).toBe('yes please');
});

test('a member who may not attach files sees an explanation', async ({ openChat, backend }) => {
  const circle = backend.controls.circle('street food');
  circle.customRoles.push({
    ...{ canPost: true, canSendMsg: true, canEmbedLinks: true, canAttachFiles: false },
    ...{ canManageCircle: false, canManageUsers: false, canManageReports: false, canManagePosts: false },
    ...{ canManageMessages: false, canManageRoles: false, canManageComments: false },
    ...{ circleId: circle.id, roleId: 'guest', name: 'guest', emoji: '', color: 'tiger' },
  });
  circle.members.get(backend.controls.person('ben').id)!.roleIds.push('guest');
  const ben = await openChat('ben', 'street food');
  await ben.getByRole('button', { name: 'attach a picture' }).click();
  await expect(ben.getByRole('heading', { name: 'Adding attachment is restricted' })).toBeVisible();
  await ben.getByRole('button', { name: 'close', exact: true }).click();
  await expect(ben.getByRole('dialog')).toHaveCount(0);
});
