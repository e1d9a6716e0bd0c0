// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { joinChat } from '../../../../backend/src/data/chats.ts';
import { addTownPeople, townPeople, personId } from '../../../../backend/src/sample/people.ts';
import { backend, startApp } from '../../../../tools/testChatApps';

const { controls, data } = backend;

test('loads members who join during loading, and counts each added or removed member once', async () => {
  const { id } = controls.chat('weekend plans');
  const newMembers = townPeople.filter((name) => !data.people.has(personId(name))).slice(0, 12);
  addTownPeople(data, newMembers);
  const ann = await startApp('ann');
  const { ChatStore } = await import('./ChatStore');
  const { addUserToChat, removeUserFromChat } = await import('./groupMembers');
  const { loadChat, refreshChat } = await import('./loadChat');
  const chat = () => ann.locate(ChatStore).get(id)!;

  const membersRequest = controls.planResponse('chat.membersConnection', { hold: true });
  const loading = loadChat(id);
  await membersRequest.arrived;
  for (const name of newMembers) joinChat(data.chats.get(id)!, personId(name), data.now());
  membersRequest.release();
  await loading;
  expect([chat().participants.length, chat().myRole]).toEqual([15, 'DIRECTOR']);

  const user = chat().participants.at(-1)!;
  controls.planResponse('removeUserFromChat', { loseResponse: true });
  expect(await removeUserFromChat(id, user.id)).toHaveProperty('value');
  await vi.waitFor(() => expect(chat().participantsCount).toBe(14));
  for (let attempt = 0; attempt < 2; attempt++) await addUserToChat(id, user.id);
  await vi.waitFor(() => expect(chat().participantsCount).toBe(15));

  const memberRequests = () => controls.requests.of('chat.membersConnection');
  const requestCountBefore = memberRequests().length;
  await refreshChat(id);
  const cursors = memberRequests()
    .slice(requestCountBefore)
    .map(({ variables }) => variables['cursor']);
  expect(cursors, 'opening a group again loads only one page of members').toEqual([
    { id: '', limit: 10, dir: 'forward' },
  ]);
});

test('leaving a group twice reports no failure', async () => {
  const { id, participants } = controls.chat('weekend plans');
  await startApp('cleo');
  const { leaveChat } = await import('./chat_lists/leaveChat');
  const results = await Promise.all([leaveChat(id), leaveChat(id)]);
  expect(results.map((result) => 'value' in result)).toEqual([true, true]);
  expect(participants.has(personId('cleo'))).toBe(false);
});
