import type { Page } from '@playwright/test';
import { addLargeGroup } from '../backend/src/features/chat/sample/largeGroup.ts';
import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { addSampleChats, findSampleChat } from '../backend/src/sample/chats.ts';
import { addTownPeople, townPeople, personId } from '../backend/src/sample/people.ts';
import type { Scenario } from '../backend/src/sample/Scenario.ts';
import { message, sendMessage, showChats } from './chats.ts';
import { findLowContrastTexts } from './findLowContrastTexts.ts';
import { button, expect, test } from './fixtures.ts';

/** All sample people and a large group. Ann follows Sofia and Jonas; Jonas follows her back. */
const manyPeople: Scenario = (site) => {
  someChats(site);
  const { data } = site;
  addTownPeople(
    data,
    townPeople.filter((name) => !data.people.has(personId(name))),
  );
  addLargeGroup(site);
  addSampleChats(site, [findSampleChat('ann', 'sofia'), findSampleChat('ann', 'jonas')]);
  const [ann, sofia, jonas] = [personId('ann'), personId('sofia'), personId('jonas')];
  data.follows.set(ann, sofia, true);
  data.follows.set(ann, jonas, true);
  data.follows.set(jonas, ann, true);
};
test.use({ backendOptions: { scenario: manyPeople } });

const dialog = (page: Page) => page.getByRole('dialog');

async function openMembers(page: Page) {
  await button(page, 'more options').click();
  await page.getByRole('tab', { name: 'members' }).click();
}

/** Opens the page that adds members to the group of an open chat. Returns its search field. */
async function openUserSearch(page: Page) {
  await openMembers(page);
  await button(page, 'add members').click();
  return page.getByRole('textbox', { name: 'search user' });
}

test('a user who is being added to a group has a loader, and appears in the list of members even if it opens before', async ({
  openBrowserAs,
  backend,
}) => {
  const ann = await openBrowserAs('ann', `/chat/${backend.controls.chat('weekend plans').id}`);
  await (await openUserSearch(ann)).fill('dar');
  const addRequest = backend.controls.planResponse('addUserToChat', { hold: true });
  await button(ann, 'dario').click();
  await addRequest.arrived;
  await expect(ann.getByRole('progressbar')).toBeVisible();
  await button(ann, 'back').last().click();
  await expect(button(ann, 'remove ben')).toBeInViewport();
  // Time for the list to load without the new member.
  await ann.waitForTimeout(500);
  addRequest.release();
  await expect(button(ann, 'remove dario')).toBeVisible();
});

test('another user can be added to a group while the first one is still being added', async ({
  openBrowserAs,
  backend,
}) => {
  const ann = await openBrowserAs('ann', `/chat/${backend.controls.chat('weekend plans').id}`);
  const search = await openUserSearch(ann);
  await search.fill('dar');
  const addRequest = backend.controls.planResponse('addUserToChat', { hold: true });
  await button(ann, 'dario').click();
  await addRequest.arrived;
  await search.fill('yuk');
  await button(ann, 'yuki').click();
  await expect(ann.getByText('added', { exact: true })).toBeVisible();
  addRequest.release();
});

test('the list of members shows a user whom another member has added while the page for adding was open', async ({
  openBrowserAs,
  backend,
}) => {
  const { id } = backend.controls.chat('weekend plans');
  const ann = await openBrowserAs('ann', `/chat/${id}`);
  await expect(await openUserSearch(ann)).toBeVisible();
  const mutation = `mutation { addUserToChat(chatId: "${id}", userId: "${personId('dario')}") { success } }`;
  await backend.controls.runAs('ben', mutation);
  await ann.goBack();
  await expect(button(ann, 'remove dario')).toBeVisible();
});

test('a user added to a group by two members at once joins only once, and loses access when removed', async ({
  openBrowserAs,
  backend,
}) => {
  const { id, participants } = backend.controls.chat('weekend plans');
  const [ann, ben] = [await openBrowserAs('ann', `/chat/${id}`), await openBrowserAs('ben', `/chat/${id}`)];
  for (const page of [ann, ben]) {
    await (await openUserSearch(page)).fill('dar');
    await expect(button(page, 'dario')).toBeVisible();
  }
  for (const page of [ann, ben]) {
    await button(page, 'dario').click();
    // While the search is loading, the current members, which are marked as "added" too, are still listed.
    await expect(page.getByText('added', { exact: true })).toHaveCount(1);
  }
  expect(participants.size).toBe(4);
  const dario = await openBrowserAs('dario', `/chat/${id}`);
  await sendMessage(dario, 'thanks!');
  await expect(message(dario, 'thanks!')).toBeVisible();
  await dario.getByRole('textbox').fill('hello?');

  // The new message's banner covers the button.
  await ann.goBack();
  await expect(ann.getByText('4 members').last()).toBeVisible();
  await button(ann, 'remove dario').click();
  await button(ann, 'cancel').click();
  await expect(dialog(ann)).toHaveCount(0);
  backend.controls.planResponse('removeUserFromChat', { refuse: 'Internal' });
  await button(ann, 'remove dario').click();
  await button(ann, 'yes, remove').click();
  await expect(ann.getByText('Something went wrong')).toBeVisible();
  await button(ann, 'remove dario').click();
  await button(ann, 'yes, remove').click();
  await expect(button(ann, 'remove dario')).toHaveCount(0);
  await button(ann, 'back').click();
  await expect(ann.getByText('3 members').first()).toBeVisible();
  await sendMessage(ann, 'where were we?');
  await expect(message(ann, 'where were we?')).toBeVisible();
  // Dario is informed at once and keeps his draft.
  await expect(dario.getByText('you are not a participant in this conversation')).toBeVisible();
  await button(dario, 'okay').click();
  await expect(dialog(dario)).toHaveCount(0);
  await dario.getByRole('textbox').press('Enter');
  await button(dario, 'okay').click();
  await expect(dialog(dario)).toHaveCount(0);
  await expect(dario.getByText('not sent')).toBeVisible();
  await expect(message(dario, 'where were we?')).toHaveCount(0);
  await button(dario, 'more options').click();
  await expect(dario.getByText('you are not a participant in this conversation')).toBeVisible();
  await button(dario, 'okay').click();
  await expect(dario.getByRole('tab', { name: 'Home' })).toBeVisible();

  // Ben is removed while he has the settings open.
  await ben.goBack();
  await openMembers(ann);
  await button(ann, 'remove ben').click();
  await button(ann, 'yes, remove').click();
  await expect(button(ann, 'remove ben')).toHaveCount(0);
  await ben.getByRole('tab', { name: 'settings' }).click();
  await ben.getByRole('switch', { name: 'mute group' }).click();
  await button(ben, 'okay').click();
  await expect(ben.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('a director can remove members even if their own row in a long member list hasn’t loaded', async ({
  openBrowserAs,
}) => {
  const ann = await openBrowserAs('ann');
  await showChats(ann);
  await button(ann, /street party/).click();
  await expect(ann.getByText('30 members')).toBeVisible();
  await openMembers(ann);
  await expect(button(ann, 'remove ben')).toBeVisible();
  await expect.poll(() => ann.evaluate(findLowContrastTexts)).toEqual([]);
});

test('a group gets the last name that was typed, and a failed change restores the old name', async ({
  openBrowserAs,
  backend,
}) => {
  const { controls } = backend;
  const chat = controls.chat('weekend plans');
  const ann = await openBrowserAs('ann');
  await showChats(ann);
  await button(ann, /weekend plans/).click();
  const name = ann.getByRole('textbox', { name: 'group name' });
  await button(ann, 'more options').last().click();
  await name.fill('never mind');
  await name.fill('weekend plans');
  await ann.waitForTimeout(700);
  expect(controls.requests.of('updateChatSettings')).toHaveLength(0);
  controls.planResponse('updateChatSettings', { refuse: 'Internal' });
  await name.fill('refused');
  await expect(ann.getByText('Something went wrong')).toBeVisible();
  await expect(name).toHaveValue('weekend plans');

  await name.fill('all week plans');
  await button(ann, 'back').click();
  await expect(ann.getByRole('heading', { name: 'all week plans' })).toBeVisible();
  await button(ann, 'back').click();
  await expect(button(ann, /all week plans/)).toBeVisible();
  await expect.poll(() => chat.name).toBe('all week plans');
});

test('a muted group sends no notifications, and a group disappears from the list after leaving it', async ({
  openBrowserAs,
  backend,
}) => {
  const { controls, data } = backend;
  const chat = controls.chat('weekend plans');
  const ann = await openBrowserAs('ann', `/chat/${chat.id}`);
  const muteSwitch = ann.getByRole('switch');
  await button(ann, 'more options').click();
  const muteRequest = controls.planResponse('updateChatSettings', { hold: true });
  await muteSwitch.click();
  await expect(muteSwitch).toHaveAttribute('aria-busy', 'true');
  muteRequest.release();
  await expect(muteSwitch).toBeChecked();
  await ann.goto(`${backend.url}/chat/${chat.id}`);
  await button(ann, 'more options').click();
  await expect(muteSwitch).toBeChecked();
  const countNotifications = () =>
    [...data.notifications.values()].filter(({ receiverId }) => receiverId === personId('ann')).length;
  const countBefore = countNotifications();
  await controls.sendMessage('ben', chat.id, 'anybody?');
  expect(countNotifications()).toBe(countBefore);

  await button(ann, 'leave group').click();
  await button(ann, 'yes, leave').click();
  await expect(ann.getByRole('textbox')).toHaveCount(0);
  await showChats(ann);
  await expect(button(ann, /@cleo/)).toBeVisible();
  await expect(button(ann, /weekend plans/)).toHaveCount(0);
  await controls.sendMessage('cleo', chat.id, 'ben, it is just us');
});

test('the settings of a direct chat can mute it, unfollow the other member or send a glitter bomb', async ({
  openBrowserAs,
  backend,
}) => {
  const { controls, data } = backend;
  const ann = await openBrowserAs('ann', `/chat/${controls.chat('ann', 'sofia').id}`);
  const settingsRequest = controls.planResponse('chatSettings', { hold: true });
  await button(ann, '@sofia').click();
  await button(ann, 'unfollow').click();
  settingsRequest.release();
  await expect.poll(() => ann.evaluate(findLowContrastTexts)).toEqual([]);
  await expect(button(ann, 'follow')).toBeVisible();
  await expect.poll(() => data.follows.has(personId('ann'), personId('sofia'))).toBe(false);
  controls.planResponse('updateChatSettings', { refuse: 'Internal' });
  await button(ann, 'mute').click();
  await expect(ann.getByText('Something went wrong')).toBeVisible();
  await button(ann, 'mute').click();
  await expect(button(ann, 'unmute')).toBeVisible();

  await ann.goto(`${backend.url}/chat/${controls.chat('ann', 'jonas').id}`);
  await button(ann, '@jonas').click();
  await button(ann, 'Glitterbomb').click();
  await expect.poll(() => controls.requests.of('userGlitterBomb')).toHaveLength(1);
});

test('leaving a circle from its chat closes the chat', async ({ openBrowserAs, backend }) => {
  const { controls } = backend;
  const circle = controls.circle('vinyl sundays');
  const cleo = await openBrowserAs('cleo', `/chat/${circle.chatId}`);
  await button(cleo, /vinyl sundays/).click();
  await button(cleo, 'mute').click();
  await expect(button(cleo, 'unmute')).toBeVisible();
  await button(cleo, 'leave').click();
  await button(cleo, 'leave circle').click();
  await expect(dialog(cleo)).toHaveCount(0);
  await expect(cleo.getByRole('heading', { name: 'vinyl sundays' })).toHaveCount(0);
  expect(circle.members.has(personId('cleo'))).toBe(false);
});
