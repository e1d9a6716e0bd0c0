import { expect, test } from 'vitest';
import { participantIn } from '../../data/chats.ts';
import { addTownPeople } from '../../sample/people.ts';
import { outcome } from '../../testing/ask.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

async function fourPeople() {
  const backend = await start();
  const { controls, data } = backend;
  addTownPeople(data, ['cleo', 'jonas']);
  const id = (username: string) => controls.person(username).id;
  return {
    ...backend,
    id,
    block: (who: string, whom: string, shouldBlock = true) =>
      controls.ask(
        who,
        `mutation { changeBlockStatus(userId: "${id(whom)}", shouldBlock: ${shouldBlock}) { success } }`,
      ),
    chat: (who: string, ...people: string[]) =>
      controls.ask<{ createSingleChat: { id: string } }>(
        who,
        `mutation { createSingleChat(chatConfiguration: { userIds: ${JSON.stringify(people.map(id))} }) { id } }`,
      ),
  };
}

test('blocking ends following in both directions, and hides both people from each other’s search', async () => {
  const { controls, data, id, block } = await fourPeople();
  data.follows.set(id('ann'), id('cleo'), true);
  data.follows.set(id('cleo'), id('ann'), true);
  const search = async (who: string, text: string) => {
    const { usersConnection } = await controls.ask<{ usersConnection: { edges: object[] } }>(
      who,
      `{ usersConnection(searchQuery: "${text}", cursor: { id: "", limit: 10, dir: forward }) {
           edges { node { username } relations { followedBy following } }
         } }`,
    );
    return usersConnection.edges;
  };
  expect(await search('ann', 'MARCH')).toEqual([
    { node: { username: 'cleo' }, relations: { followedBy: true, following: true } },
  ]);
  await block('cleo', 'ann');
  expect([data.follows.has(id('ann'), id('cleo')), data.follows.has(id('cleo'), id('ann'))]).toEqual([
    false,
    false,
  ]);
  expect([await search('ann', 'cleo'), await search('cleo', 'ann')]).toEqual([[], []]);
  await block('cleo', 'ann', false);
  expect(await search('ann', 'cleo')).toHaveLength(1);
});

test('two people have only one direct chat, which reopens for a person who has left it', async () => {
  const { controls, data, id, chat, block } = await fourPeople();
  const { createSingleChat: made } = await chat('ann', 'ann', 'cleo');
  await controls.ask('ann', `mutation { leaveChat(chatId: "${made.id}") { success } }`);
  expect(participantIn(data.chats.get(made.id)!, id('ann'))).toBeUndefined();
  expect((await chat('ann', 'cleo', 'ann')).createSingleChat.id).toBe(made.id);
  expect(participantIn(data.chats.get(made.id)!, id('ann'))).toBeDefined();

  const before = data.chats.size;
  controls.person('jonas').onlyMessagesFromFollowed = true;
  await block('cleo', 'ben');
  expect([
    await outcome(chat('ann', 'ann')),
    await outcome(chat('ann', 'cleo', 'jonas')),
    await outcome(chat('ann', 'ann', 'cleo', 'jonas')),
    await outcome(chat('ann', 'ann', 'jonas')),
    await outcome(chat('ben', 'ben', 'cleo')),
  ]).toEqual([
    'InvalidArgument',
    'InvalidArgument',
    'InvalidArgument',
    'FailedPrecondition',
    'FailedPrecondition',
  ]);
  expect(data.chats.size).toBe(before);
});
