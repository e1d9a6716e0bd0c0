import type { Page } from '@playwright/test';
import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { addTownPeople } from '../backend/src/sample/people.ts';
import type { Scenario } from '../backend/src/sample/Scenario.ts';
import { town } from '../backend/src/sample/town.ts';
import { message, showChats } from './chats.ts';
import { choosePicturesInPanel } from './choosePictures.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';

/** Rosa has no chats yet. */
const withRosa: Scenario = (site) => {
  someChats(site);
  addTownPeople(site.data, ['rosa']);
};
test.use({ backendOptions: { scenario: withRosa } });

const field = (page: Page, name: string) => page.getByRole('textbox', { name });

async function startNewMessage(page: Page, ...people: string[]) {
  await button(page, 'new message').click();
  // The second tap of a double tap hits another person. It must be ignored, unlike the next choice.
  for (const name of people) await button(page, name).dblclick();
}

test('another new message to the same person continues the existing chat', async ({
  openBrowserAs,
  backend,
}) => {
  const [ann, rosa] = [await openBrowserAs('ann'), await openBrowserAs('rosa')];
  await showChats(rosa);
  await expect(rosa.getByText('create a chat with a friend here')).toBeVisible();
  await showChats(ann);
  await startNewMessage(ann, 'rosa');
  await field(ann, 'write a message').fill('   ');
  await expect(button(ann, 'send')).toBeDisabled();
  await field(ann, 'write a message').fill('hi');
  await button(ann, 'send').dblclick();
  await expect(ann.getByRole('heading', { name: '@rosa' })).toBeVisible();
  await expect(message(ann, 'hi')).toHaveCount(1);
  await button(rosa, /@ann/).click();
  await expect(message(rosa, 'hi')).toHaveCount(1);

  await button(ann, 'back').click();
  await startNewMessage(ann, 'rosa');
  // Two presses of Tab skip the whole list of people.
  await field(ann, 'search user').focus();
  for (const key of ['Tab', 'Tab']) await ann.keyboard.press(key);
  await ann.keyboard.type('me again');
  const createChatRequest = backend.controls.planResponse('createSingleChat', { hold: true });
  await ann.keyboard.press('Enter');
  await createChatRequest.arrived;
  await ann.keyboard.type(' and ag');
  createChatRequest.release();
  await expect(message(ann, 'hi')).toHaveCount(1);
  await expect(message(rosa, 'me again')).toHaveText('me again');
  await expect(field(ann, 'write a message')).toHaveValue('and ag');
  await ann.keyboard.type('ain');
  await expect(field(ann, 'write a message')).toHaveValue('and again');
  expect(backend.controls.chat('ann', 'rosa').messages).toHaveLength(2);
});

test('a first message is sent even if its page is closed, without text written for another person since', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  await showChats(page);
  await startNewMessage(page, 'rosa');
  await field(page, 'write a message').fill('hi');
  const createChatRequest = backend.controls.planResponse('createSingleChat', { hold: true });
  await button(page, 'send').click();
  await createChatRequest.arrived;
  await button(page, 'back').click();
  await expect(button(page, /@ben/)).toBeVisible();
  // Text written while the first message is in flight must not reach Rosa.
  await startNewMessage(page);
  await expect(button(page, 'send')).toBeDisabled();
  await button(page, 'remove rosa').click();
  await button(page, 'cleo').click();
  await field(page, 'write a message').fill('rosa has a birthday');
  createChatRequest.release();
  await expect(() =>
    expect(backend.controls.chat('ann', 'rosa').messages.map(({ content }) => content)).toEqual(['hi']),
  ).toPass();
  await button(page, 'send').click();
  await expect(page.getByRole('heading', { name: '@cleo' })).toBeVisible();
  await expect(message(page, 'rosa has a birthday')).toHaveCount(1);
  await button(page, 'back').click();
  await expect(button(page, /@rosa/)).toHaveText(/hi/);
});

test('a new chat doesn’t replace another chat that was opened while it was being created', async ({
  page,
  backend,
}) => {
  const { controls } = backend;
  await openAppAs(page, backend, 'ann');
  await showChats(page);
  await startNewMessage(page, 'rosa');
  await field(page, 'write a message').fill('hi');
  const createChatRequest = controls.planResponse('createSingleChat', { hold: true });
  await button(page, 'send').click();
  await createChatRequest.arrived;
  await expect.poll(() => controls.countSubscribers(controls.person('ann').id, 'notify')).toBe(1);
  await controls.runAs(
    'ben',
    `mutation { sendChatMessage(chatId: "${controls.chat('ann', 'ben').id}", message: { content: "psst", type: TEXT }) { id } }`,
  );
  await page.getByRole('status').getByText('psst').click();
  await expect(page.getByRole('heading', { name: '@ben' })).toBeVisible();
  createChatRequest.release();
  await expect(() => expect(controls.chat('ann', 'rosa').messages).toHaveLength(1)).toPass();
  await expect(page.getByRole('heading', { name: '@ben' })).toBeVisible();
  await page.goBack();
  await expect(button(page, /@rosa/)).toHaveText(/hi/);
});

test('a new group has its name and all members, who see the first message as unread', async ({
  openBrowserAs,
}) => {
  const [ann, ben, cleo] = [
    await openBrowserAs('ann'),
    await openBrowserAs('ben'),
    await openBrowserAs('cleo'),
  ];
  await showChats(ann);
  await startNewMessage(ann, 'ben');
  await expect(field(ann, 'group name')).toHaveCount(0);
  await button(ann, 'cleo').click();
  await field(ann, 'group name (optional)').fill('Trip');
  await field(ann, 'write a message').fill('hi');
  await choosePicturesInPanel(button(ann, 'attach a picture'), 1);
  await button(ann, 'send').click();
  await expect(ann.getByRole('heading', { name: 'Trip' })).toBeVisible();
  await expect(ann.getByText('3 members').last()).toBeVisible();
  for (const page of [ben, cleo]) {
    await showChats(page);
    await expect(button(page, /Trip/)).toHaveText(/1$/);
  }
});

test('retrying a new group after a lost response creates it once and keeps the typed message', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  const chatCount = data.chats.size;
  await openAppAs(page, backend, 'ann');
  await showChats(page);
  await startNewMessage(page, 'ben', 'rosa');
  await field(page, 'write a message').fill('hello you two');
  controls.planResponse('createGroupChat', { loseResponse: true });
  await button(page, 'send').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await page.reload();
  await showChats(page);
  await startNewMessage(page);
  await expect(button(page, 'remove rosa')).toBeVisible();
  await expect(field(page, 'write a message')).toHaveValue('hello you two');
  await button(page, 'send').click();
  await expect(page.getByRole('heading', { name: 'ann, ben, rosa' })).toBeVisible();
  await expect(message(page, 'hello you two')).toHaveCount(1);
  expect(data.chats.size).toBe(chatCount + 1);
});

test('a first message that failed to send stays in the new group and can be resent', async ({
  openBrowserAs,
  backend,
}) => {
  const [ann, ben] = [await openBrowserAs('ann'), await openBrowserAs('ben')];
  await showChats(ann);
  await startNewMessage(ann, 'ben', 'cleo');
  await field(ann, 'write a message').fill('who is in?');
  backend.controls.planResponse('sendChatMessage', { refuse: 'Internal' });
  await button(ann, 'send').click();
  await expect(ann.getByText('Something went wrong')).toBeVisible();
  await ann.keyboard.press('Escape');
  await expect(ann.getByText('not sent')).toBeVisible();
  await message(ann, 'who is in?').click({ button: 'right' });
  await button(ann, 'resend message').click();
  await expect(ann.getByText('not sent')).toHaveCount(0);
  await showChats(ben);
  await expect(button(ben, /who is in/)).toBeVisible();
});

test('selecting users for a group doesn’t move the others, so that quick taps hit the right ones', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  await showChats(page);
  await startNewMessage(page);
  const top = async () => Math.round((await button(page, 'rosa').boundingBox())!.y);
  const before = await top();
  for (const name of ['ben', 'cleo']) await button(page, name).click();
  await expect(field(page, 'group name (optional)')).toBeVisible();
  await expect.poll(top).toBe(before);
  // The list can scroll only as far as the group's name has moved it.
  await button(page, 'rosa').hover();
  await page.mouse.wheel(0, 1000);
  await page.waitForTimeout(300);
  await expect(button(page, 'rosa')).toBeInViewport({ ratio: 1 });
});

test.describe('with many users', () => {
  test.use({ backendOptions: { scenario: town } });

  test('the users are still in place after another page covered them', async ({ page, backend }) => {
    const { controls } = backend;
    await openAppAs(page, backend, 'ann');
    await showChats(page);
    await startNewMessage(page);
    // On the second page. The list needs both to be able to scroll.
    await expect(button(page, 'boat_bargain_15')).toBeVisible();
    await expect.poll(() => controls.countSubscribers(controls.person('ann').id, 'notify')).toBe(1);
    await controls.sendMessage('ben', controls.chat('ann', 'ben').id, 'psst');
    await page.getByRole('status').getByText('psst').click();
    await expect(page.getByRole('heading', { name: '@ben' })).toBeVisible();
    await page.goBack();
    await expect(page.getByRole('heading', { name: '@ben' })).toBeHidden();
    // Time for the list to scroll.
    await page.waitForTimeout(300);
    await expect(button(page, 'aiko')).toBeInViewport({ ratio: 1 });
  });

  test('a search for another group member loads all results above an open keyboard', async ({
    page,
    backend,
  }) => {
    await openAppAs(page, backend, 'ann');
    await showChats(page);
    await startNewMessage(page, 'aiko', 'amara');
    await page.setViewportSize({ width: 390, height: 450 });
    await field(page, 'search user').fill('a');
    await expect(button(page, 'ben')).toHaveCount(0);
    // On the second page.
    await expect(button(page, 'boat_bargain_2')).toHaveCount(1);
  });

  test('a search in a list that was scrolled shows the first result', async ({ page, backend }) => {
    // As high as on a phone with an open keyboard.
    await page.setViewportSize({ width: 390, height: 500 });
    await openAppAs(page, backend, 'ann');
    await showChats(page);
    await startNewMessage(page);
    await button(page, 'ben').hover();
    await page.mouse.wheel(0, 300);
    await expect(button(page, 'aiko')).not.toBeInViewport();
    await field(page, 'search user').fill('boat');
    await expect(button(page, 'boat_bargain_1')).toBeInViewport({ ratio: 1 });
  });
});
