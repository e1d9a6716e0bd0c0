/*
 * Checks how blocking affects follows and search, and when two people can open a direct chat. Both
 * tests start from startWithFourPeople, which adds cleo and jonas to the starting backend and
 * wraps the mutations for blocking and for creating chats. Requests go through GraphQL, while some
 * preconditions are written straight into the data, which the tests also read to confirm the
 * effect.
 */
import { expect, test } from 'vitest';
import { findParticipant } from '../../data/chats.ts';
import { addTownPeople } from '../../sample/people.ts';
import { outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

async function startWithFourPeople() {
  const backend = await start();
  const { controls, data } = backend;
  addTownPeople(data, ['cleo', 'jonas']);
  const idOf = (username: string) => controls.person(username).id;
  return {
    ...backend,
    idOf,
    block: (who: string, whom: string, shouldBlock = true) =>
      controls.runAs(
        who,
        `mutation { changeBlockStatus(userId: "${idOf(whom)}", shouldBlock: ${shouldBlock}) { success } }`,
      ),
    // The list of ids is written as JSON, which is also a valid GraphQL list of strings. The
    // creator is not added automatically, so tests must name them among the people.
    createChat: (who: string, ...people: string[]) =>
      controls.runAs<{ createSingleChat: { id: string } }>(
        who,
        `mutation { createSingleChat(chatConfiguration: { userIds: ${JSON.stringify(people.map(idOf))} }) { id } }`,
      ),
  };
}

test('blocking ends following in both directions, and hides both people from each other’s search', async () => {
  const { controls, data, idOf, block } = await startWithFourPeople();
  // Follows are set in both directions, so that the check after the block can show that each of
  // them ends.
  data.follows.set(idOf('ann'), idOf('cleo'), true);
  data.follows.set(idOf('cleo'), idOf('ann'), true);
  const search = async (who: string, text: string) => {
    const { usersConnection } = await controls.runAs<{ usersConnection: { edges: object[] } }>(
      who,
      `{ usersConnection(searchQuery: "${text}", cursor: { id: "", limit: 10, dir: forward }) {
           edges { node { username } relations { followedBy following } }
         } }`,
    );
    return usersConnection.edges;
  };
  // The text is in capitals and is not part of the user name "cleo", so the search must ignore
  // case and look beyond user names.
  expect(await search('ann', 'MARCH')).toEqual([
    { node: { username: 'cleo' }, relations: { followedBy: true, following: true } },
  ]);
  await block('cleo', 'ann');
  expect([data.follows.has(idOf('ann'), idOf('cleo')), data.follows.has(idOf('cleo'), idOf('ann'))]).toEqual([
    false,
    false,
  ]);
  // Only cleo has blocked, but neither finds the other.
  expect([await search('ann', 'cleo'), await search('cleo', 'ann')]).toEqual([[], []]);
  await block('cleo', 'ann', false);
  expect(await search('ann', 'cleo')).toHaveLength(1);
});

test('two people have only one direct chat, which reopens for a person who has left it', async () => {
  const { controls, data, idOf, createChat, block } = await startWithFourPeople();
  const { createSingleChat: createdChat } = await createChat('ann', 'ann', 'cleo');
  await controls.runAs('ann', `mutation { leaveChat(chatId: "${createdChat.id}") { success } }`);
  // Confirms that ann has really left; otherwise the next request would not show that a chat
  // reopens.
  expect(findParticipant(data.chats.get(createdChat.id)!, idOf('ann'))).toBeUndefined();
  // The ids come in the opposite order this time, and the same chat must still be found.
  expect((await createChat('ann', 'cleo', 'ann')).createSingleChat.id).toBe(createdChat.id);
  expect(findParticipant(data.chats.get(createdChat.id)!, idOf('ann'))).toBeDefined();

  const chatCountBefore = data.chats.size;
  // Prepares the fourth refusal below, as the block on the next line prepares the fifth.
  controls.person('jonas').onlyMessagesFromFollowed = true;
  await block('cleo', 'ben');
  // In order: ann alone, a list without the person asking, three people, a person who takes
  // messages only from those they follow, and a person who has blocked the one asking. The first
  // three are malformed requests; the last two are well formed but not allowed.
  expect([
    await outcomeOf(createChat('ann', 'ann')),
    await outcomeOf(createChat('ann', 'cleo', 'jonas')),
    await outcomeOf(createChat('ann', 'ann', 'cleo', 'jonas')),
    await outcomeOf(createChat('ann', 'ann', 'jonas')),
    await outcomeOf(createChat('ben', 'ben', 'cleo')),
  ]).toEqual([
    'InvalidArgument',
    'InvalidArgument',
    'InvalidArgument',
    'FailedPrecondition',
    'FailedPrecondition',
  ]);
  // None of the refused requests left a chat behind.
  expect(data.chats.size).toBe(chatCountBefore);
});
