/*
 * Tests the group chat mutations from the outside, by sending GraphQL requests as different
 * people. Each test starts its own backend through `startWithGroup`, then compares the outcome,
 * either "done" or the code of a refusal, and often also the stored chat, which shows that a
 * refused request changed nothing.
 */
import { expect, test } from 'vitest';
import { addTownPeople, personId } from '../../sample/people.ts';
import { sendRequest, outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someChats } from './sample/someChats.ts';

const start = backendStarter();

const createGroup = `mutation ($name: String!, $userIds: [ID!]!) {
  createGroupChat(chatConfiguration: { name: $name, userIds: $userIds }) { id name participantsCount }
}`;
/**
 * Both mutations take the same arguments and differ only in their name.
 */
const changeMembers = (mutation: 'addUserToChat' | 'removeUserFromChat') =>
  `mutation ($chatId: ID!, $userId: ID!) { ${mutation}(chatId: $chatId, userId: $userId) { success } }`;
const updateSettings = `mutation ($chatId: ID!, $settings: ChatSettingsInput!) {
  updateChatSettings(chatId: $chatId, settings: $settings) { success }
}`;

/** Ann directs "weekend plans", whose other members are Ben and Cleo. Jonas has blocked Ben. */
async function startWithGroup() {
  // Dario and Jonas exist as people but aren't in the group, so they can serve as outsiders or as
  // people to add.
  const backend = await start({ scenario: someChats });
  const { data, controls } = backend;
  addTownPeople(data, ['dario', 'jonas']);
  data.blocks.set(personId('jonas'), personId('ben'), true);
  const chat = controls.chat('weekend plans');
  // Reads the participants at the time of the call. A map keeps the order of insertion, so a
  // person who was added comes last in the expected text.
  const getParticipantNames = () =>
    [...chat.participants.keys()].map((id) => data.people.get(id)!.username).join(' ');
  return { ...backend, chat, getParticipantNames };
}

// Order and repeated ids don't matter, as the second row shows. The third has just one person
// besides Ann, and the last leaves out Ann herself, who sends the request.
test.each([
  ['ann ben cleo', 'done'],
  ['cleo ann ben ben', 'done'],
  ['ann ben', 'InvalidArgument'],
  ['ben cleo dario', 'InvalidArgument'],
])('Ann creates a group of %s: %s', async (people, expected) => {
  const { controls } = await startWithGroup();
  const userIds = people.split(' ').map(personId);
  expect(await outcomeOf(controls.runAs('ann', createGroup, { name: '', userIds }))).toBe(expected);
});

test('a retried request creates only one group, which is named after its members', async () => {
  const backend = await startWithGroup();
  // Signs in once, so that both requests come with the same token as well as the same key "one".
  const { accessToken } = backend.controls.signIn('ann');
  const chatCountBefore = backend.data.chats.size;
  const userIds = ['ann', 'ben', 'dario'].map(personId);
  const createOnce = async () =>
    (await sendRequest(backend, createGroup, { name: '', userIds }, accessToken, 'one')).data;
  const first = await createOnce();
  // The empty name makes the backend join the usernames of the first three participants.
  expect(first).toMatchObject({ createGroupChat: { name: 'ann, ben, dario', participantsCount: 3 } });
  expect(await createOnce()).toEqual(first);
  expect(backend.data.chats.size).toBe(chatCountBefore + 1);
});

// Any member may add people, but only the director may remove them. Adding Ben again and removing
// Dario, who isn't in the group, succeed without a change. Ben can't add Jonas, because a block
// counts in both directions.
test.each([
  ['cleo', 'addUserToChat', 'dario', 'done', 'ann ben cleo dario'],
  ['cleo', 'addUserToChat', 'ben', 'done', 'ann ben cleo'],
  ['dario', 'addUserToChat', 'dario', 'PermissionDenied', 'ann ben cleo'],
  ['ben', 'addUserToChat', 'jonas', 'FailedPrecondition', 'ann ben cleo'],
  ['ann', 'removeUserFromChat', 'cleo', 'done', 'ann ben'],
  ['ann', 'removeUserFromChat', 'dario', 'done', 'ann ben cleo'],
  ['ben', 'removeUserFromChat', 'cleo', 'PermissionDenied', 'ann ben cleo'],
] as const)('%s requests %s for %s: %s', async (who, what, whom, expected, remaining) => {
  const { controls, chat, getParticipantNames } = await startWithGroup();
  const request = controls.runAs(who, changeMembers(what), { chatId: chat.id, userId: personId(whom) });
  expect([await outcomeOf(request), getParticipantNames()]).toEqual([expected, remaining]);
});

// Renaming works only in a group, so the direct chat of Ann and Ben refuses it. Muting has no such
// limit, but needs the person to participate: Dario is refused in "street food", Ben isn't.
test.each<[string, string[], { name?: string; isMuted?: boolean }, string]>([
  ['ben', ['weekend plans'], { name: 'saturday' }, 'done'],
  ['dario', ['weekend plans'], { name: 'mine' }, 'PermissionDenied'],
  ['ben', ['ann', 'ben'], { name: 'us' }, 'FailedPrecondition'],
  ['dario', ['street food'], { isMuted: true }, 'PermissionDenied'],
  ['ben', ['street food'], { isMuted: true }, 'done'],
])('%s updates the settings of the chat %j with %j: %s', async (who, chatNames, settings, expected) => {
  const { controls } = await startWithGroup();
  const chat = controls.chat(...chatNames);
  // Keeps the old name before the request, since `chat` is the stored object that the mutation
  // changes.
  const { name: previousName } = chat;
  expect(await outcomeOf(controls.runAs(who, updateSettings, { chatId: chat.id, settings }))).toBe(expected);
  expect(chat.name).toBe(expected === 'done' ? (settings.name ?? previousName) : previousName);
  // Somebody who doesn't participate has no entry, which counts as not muted.
  expect(chat.participants.get(personId(who))?.isMuted ?? false).toBe(
    expected === 'done' && settings.isMuted === true,
  );
});

// The two codes differ on purpose of the rules: reading gives outsiders `PermissionDenied`, while
// for writing that code is kept for a missing right in a circle.
test('a removed member can neither open the group nor write to it', async () => {
  const { controls, chat } = await startWithGroup();
  await controls.runAs('ann', changeMembers('removeUserFromChat'), {
    chatId: chat.id,
    userId: personId('cleo'),
  });
  const readChat = `{ chat(id: "${chat.id}") { name } }`;
  expect(await outcomeOf(controls.runAs('cleo', readChat))).toBe('PermissionDenied');
  expect(await outcomeOf(controls.sendMessage('cleo', chat.id, 'hello?'))).toBe('FailedPrecondition');
});
