/*
 * Runs the group chat mutations as GraphQL requests against a backend that `friends` prepares
 * afresh for each case. The tables name who asks for what and the expected outcome: "done" or a
 * refusal's code. Where a request could alter the stored chat, the tests look at its members or
 * name as well.
 */
import { expect, test } from 'vitest';
import { addTownPeople, personId } from '../../sample/people.ts';
import { ask, outcome } from '../../testing/ask.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someChats } from './sample/someChats.ts';

const start = backendStarter();

const create = `mutation ($name: String!, $userIds: [ID!]!) {
  createGroupChat(chatConfiguration: { name: $name, userIds: $userIds }) { id name participantsCount }
}`;
/**
 * The mutation's name is put into the query text, as GraphQL has no variables for field names.
 */
const change = (what: 'addUserToChat' | 'removeUserFromChat') =>
  `mutation ($chatId: ID!, $userId: ID!) { ${what}(chatId: $chatId, userId: $userId) { success } }`;
const set = `mutation ($chatId: ID!, $settings: ChatSettingsInput!) {
  updateChatSettings(chatId: $chatId, settings: $settings) { success }
}`;

/** Ann directs "weekend plans", whose other members are Ben and Cleo. Jonas has blocked Ben. */
async function friends() {
  const backend = await start({ scenario: someChats });
  const { data, controls } = backend;
  addTownPeople(data, ['dario', 'jonas']);
  // Jonas is the one who blocks; the case in which Ben tries to add him shows that this stops Ben
  // too.
  data.blocks.set(personId('jonas'), personId('ben'), true);
  const chat = controls.chat('weekend plans');
  // A function rather than a value, so that it shows the members after the request. They appear in
  // the order in which they joined.
  const names = () => [...chat.participants.keys()].map((id) => data.people.get(id)!.username).join(' ');
  return { ...backend, chat, names };
}

// A group needs two different people besides Ann, and Ann among the ids. "cleo ann ben ben" still
// has Cleo and Ben; "ann ben" has only Ben, and "ben cleo dario" lacks Ann.
test.each([
  ['ann ben cleo', 'done'],
  ['cleo ann ben ben', 'done'],
  ['ann ben', 'InvalidArgument'],
  ['ben cleo dario', 'InvalidArgument'],
])('Ann creates a group of %s: %s', async (people, expected) => {
  const { controls } = await friends();
  const userIds = people.split(' ').map(personId);
  expect(await outcome(controls.ask('ann', create, { name: '', userIds }))).toBe(expected);
});

test('a retried request creates only one group, which is named after its members', async () => {
  const backend = await friends();
  const { accessToken } = backend.controls.signIn('ann');
  const before = backend.data.chats.size;
  const userIds = ['ann', 'ben', 'dario'].map(personId);
  // Each call sends the same ids, token and key "one", as a client does that repeats a request
  // after a lost answer.
  const again = async () => (await ask(backend, create, { name: '', userIds }, accessToken, 'one')).data;
  const first = await again();
  expect(first).toMatchObject({ createGroupChat: { name: 'ann, ben, dario', participantsCount: 3 } });
  expect(await again()).toEqual(first);
  // Equal answers alone wouldn't prove that no second group was stored, so the chats are counted
  // too.
  expect(backend.data.chats.size).toBe(before + 1);
});

// Cleo may add Dario without being the director, but Ben may not remove Cleo. Dario can't let
// himself in. Two requests are "done" without effect: adding Ben, who is already there, and
// removing Dario, who isn't.
test.each([
  ['cleo', 'addUserToChat', 'dario', 'done', 'ann ben cleo dario'],
  ['cleo', 'addUserToChat', 'ben', 'done', 'ann ben cleo'],
  ['dario', 'addUserToChat', 'dario', 'PermissionDenied', 'ann ben cleo'],
  ['ben', 'addUserToChat', 'jonas', 'FailedPrecondition', 'ann ben cleo'],
  ['ann', 'removeUserFromChat', 'cleo', 'done', 'ann ben'],
  ['ann', 'removeUserFromChat', 'dario', 'done', 'ann ben cleo'],
  ['ben', 'removeUserFromChat', 'cleo', 'PermissionDenied', 'ann ben cleo'],
] as const)('%s requests %s for %s: %s', async (who, what, whom, expected, left) => {
  const { controls, chat, names } = await friends();
  const asked = controls.ask(who, change(what), { chatId: chat.id, userId: personId(whom) });
  expect([await outcome(asked), names()]).toEqual([expected, left]);
});

// The third column holds only the settings that are sent. A name is refused in the direct chat of
// Ann and Ben, and an outsider such as Dario can neither rename nor mute.
test.each<[string, string[], { name?: string; isMuted?: boolean }, string]>([
  ['ben', ['weekend plans'], { name: 'saturday' }, 'done'],
  ['dario', ['weekend plans'], { name: 'mine' }, 'PermissionDenied'],
  ['ben', ['ann', 'ben'], { name: 'us' }, 'FailedPrecondition'],
  ['dario', ['street food'], { isMuted: true }, 'PermissionDenied'],
  ['ben', ['street food'], { isMuted: true }, 'done'],
])('%s updates the settings of the chat %j with %j: %s', async (who, of, settings, expected) => {
  const { controls } = await friends();
  const chat = controls.chat(...of);
  // Copied before the request, because the mutation changes this same object.
  const { name } = chat;
  expect(await outcome(controls.ask(who, set, { chatId: chat.id, settings }))).toBe(expected);
  // After a success without a new name, as when muting, the old name must remain.
  expect(chat.name).toBe(expected === 'done' ? (settings.name ?? name) : name);
  expect(chat.participants.get(personId(who))?.isMuted ?? false).toBe(
    expected === 'done' && settings.isMuted === true,
  );
});

// Reading and writing refuse an outsider with different codes, so both are checked.
test('a removed member can neither open the group nor write to it', async () => {
  const { controls, chat } = await friends();
  await controls.ask('ann', change('removeUserFromChat'), { chatId: chat.id, userId: personId('cleo') });
  const read = `{ chat(id: "${chat.id}") { name } }`;
  expect(await outcome(controls.ask('cleo', read))).toBe('PermissionDenied');
  expect(await outcome(controls.say('cleo', chat.id, 'hello?'))).toBe('FailedPrecondition');
});
