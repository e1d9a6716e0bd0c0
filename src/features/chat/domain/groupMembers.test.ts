// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { joinChat } from '../../../../backend/src/data/chats.ts';
import { addTownPeople, townPeople, personId } from '../../../../backend/src/sample/people.ts';
import { backend, startApp } from '../../../../tools/testChatApps';

const { controls, data } = backend;

test('loads members who join during loading, and counts each added or removed member once', async () => {
  const { id } = controls.chat('weekend plans');
  const others = townPeople.filter((name) => !data.people.has(personId(name))).slice(0, 12);
  addTownPeople(data, others);
  const ann = await startApp('ann');
  const { ChatStore } = await import('./ChatStore');
  const { addUserToChat, removeUserFromChat } = await import('./groupMembers');
  const { loadChat, refreshChat } = await import('./loadChat');
  const chat = () => ann.locate(ChatStore).get(id)!;

  const members = controls.planResponse('chat.membersConnection', { hold: true });
  const loaded = loadChat(id);
  await members.arrived;
  for (const name of others) joinChat(data.chats.get(id)!, personId(name), data.now());
  members.release();
  await loaded;
  expect([chat().participants.length, chat().myRole]).toEqual([15, 'DIRECTOR']);

  const user = chat().participants.at(-1)!;
  controls.planResponse('removeUserFromChat', { loseResponse: true });
  expect(await removeUserFromChat(id, user.id)).toHaveProperty('value');
  await vi.waitFor(() => expect(chat().participantsCount).toBe(14));
  for (let time = 0; time < 2; time++) await addUserToChat(id, user.id);
  await vi.waitFor(() => expect(chat().participantsCount).toBe(15));

  const asked = () => controls.requests.of('chat.membersConnection');
  const before = asked().length;
  await refreshChat(id);
  const cursors = asked()
    .slice(before)
    .map(({ variables }) => variables['cursor']);
  expect(cursors, 'opening a group again loads only one page of members').toEqual([
    { id: '', limit: 10, dir: 'forward' },
  ]);
});

test('leaving a group twice reports no failure', async () => {
  const { id, participants } = controls.chat('weekend plans');
  await startApp('cleo');
  const { leaveChat } = await import('./chat_lists/leaveChat');
  const answers = await Promise.all([leaveChat(id), leaveChat(id)]);
  expect(answers.map((answer) => 'value' in answer)).toEqual([true, true]);
  expect(participants.has(personId('cleo'))).toBe(false);
});
