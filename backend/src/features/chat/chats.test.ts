import { expect, test } from 'vitest';
import { addChat } from '../../data/chats.ts';
import { personId } from '../../sample/people.ts';
import { town } from '../../sample/town.ts';
import type { Backend } from '../../server.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someChats } from './sample/someChats.ts';

const start = backendStarter();

interface Page<Node> {
  pageInfo: { lastId: string; hasNextPage: boolean };
  edges: { node: Node }[];
}

const pageInfo = 'pageInfo { lastId hasNextPage }';
const cursor = (id: string, limit: number) => ({ id, limit, dir: 'forward' });

async function list({ controls }: Backend, chatTypes: string[], searchQuery = '', id = '', limit = 50) {
  const query = `query ($searchQuery: String, $chatTypes: [ChatType!], $cursor: CursorInput!) {
    chatsConnection(searchQuery: $searchQuery, chatTypes: $chatTypes, cursor: $cursor) {
      ${pageInfo} edges { node { id name unreadMessagesCount } }
    }
  }`;
  const variables = { chatTypes, searchQuery, cursor: cursor(id, limit) };
  const answer = await controls.ask<{ chatsConnection: Page<{ id: string; name: string }> }>(
    'ann',
    query,
    variables,
  );
  const { edges, pageInfo: info } = answer.chatsConnection;
  return { ...info, chats: edges.map(({ node }) => node), names: edges.map(({ node }) => node.name) };
}

test.each([
  ['by the other person’s user name', 'CL', ['SINGLE'], ['cleo']],
  ['by the other person’s full name', 'osei', ['SINGLE'], ['ben']],
  ['by the participants’ names if a group has no name', 'ben', ['GROUP'], ['ann, ben, cleo']],
  ['by the name of the circle', 'VINYL', ['CIRCLE'], ['vinyl sundays']],
  ['but not by the viewer’s own name', 'ann', ['SINGLE'], []],
])('finds chats %s', async (_, searchQuery, chatTypes, names) => {
  const backend = await start({ scenario: someChats });
  addChat(backend.data, { type: 'GROUP', people: ['ann', 'ben', 'cleo'].map(personId) });
  expect((await list(backend, chatTypes, searchQuery)).names).toEqual(names);
});

test('lists chats by their last message, and continues after a chat that the viewer has left', async () => {
  const backend = await start({ scenario: town });
  const { controls } = backend;
  const kinds = ['GROUP', 'SINGLE'];
  const all = (await list(backend, kinds)).names;
  const first = await list(backend, kinds, '', '', 3);
  await controls.ask('ann', `mutation { leaveChat(chatId: "${first.lastId}") { success } }`);
  const second = await list(backend, kinds, '', first.lastId, 3);
  expect([...first.names, ...second.names]).toEqual(all.slice(0, 6));

  await controls.say('ann', second.chats[1]!.id, 'hi');
  expect((await list(backend, kinds)).names.slice(0, 2)).toEqual([second.names[1], all[0]]);
});

test('a direct chat that a person has left reappears with the next message', async () => {
  const backend = await start();
  const { controls } = backend;
  const [chat] = (await list(backend, ['SINGLE'])).chats;
  await controls.ask('ann', `mutation { leaveChat(chatId: "${chat!.id}") { success } }`);
  expect((await list(backend, ['SINGLE'])).chats).toEqual([]);
  const read = `{ chat(id: "${chat!.id}") { name } }`;
  await expect(controls.ask('ann', read)).rejects.toThrow('PermissionDenied');
  expect(await controls.ask('ben', read)).toEqual({ chat: { name: 'ann' } });
  await controls.say('ben', chat!.id, 'still there?');
  expect((await list(backend, ['SINGLE'])).chats).toMatchObject([{ name: 'ben', unreadMessagesCount: 1 }]);
});

test('the longest-standing member takes over when the director of a group leaves', async () => {
  const { controls, data } = await start({ scenario: someChats });
  const chat = controls.chat('weekend plans');
  await controls.ask('ann', `mutation { leaveChat(chatId: "${chat.id}") { success } }`);
  const roles = [...chat.participants].map(([id, { role }]) => [data.people.get(id)!.username, role]);
  expect(roles).toEqual([
    ['ben', 'DIRECTOR'],
    ['cleo', 'MEMBER'],
  ]);
});

test('pagination reaches the first message, even if the message at the cursor was deleted', async () => {
  const { controls, data } = await start({ scenario: town });
  const chat = controls.chat('kitchen table');
  const query = `query ($id: ID!, $cursor: CursorInput!) {
    chat(id: $id) { messagesConnection(cursor: $cursor) { ${pageInfo} edges { node { id } } } }
  }`;
  const expected = chat.messages.map(({ id }) => id).toReversed();
  const seen: string[] = [];
  for (let id = '', hasNextPage = true; hasNextPage;) {
    const variables = { id: chat.id, cursor: cursor(id, 900) };
    const answer = await controls.ask<{ chat: { messagesConnection: Page<{ id: string }> } }>(
      'ben',
      query,
      variables,
    );
    const { edges, pageInfo: info } = answer.chat.messagesConnection;
    seen.push(...edges.map(({ node }) => node.id));
    if (!id) {
      const last = data.messages.get(info.lastId)!;
      const writer = data.people.get(last.authorId)!.username;
      await controls.ask(writer, `mutation { deleteMessage(messageId: "${last.id}") { success } }`);
    }
    ({ lastId: id, hasNextPage } = info);
  }
  expect(seen).toEqual(expected);
});

test('suggests participants for mentions in a chat, and followed people for mentions in a post', async () => {
  const { controls, data } = await start({ scenario: someChats });
  const group = controls.chat('weekend plans');
  data.follows.set(controls.person('ann').id, controls.person('ben').id, true);
  const names = async (searchQuery: string, meta: object) => {
    const query = `query ($searchQuery: String, $meta: NotifyMeta) {
      userMentionsConnection(searchQuery: $searchQuery, meta: $meta) {
        edges { cursorId node { avatar name followersCount phoneNumber { label number } userType id } }
        pageInfo { lastId firstId length }
      }
    }`;
    const { userMentionsConnection } = await controls.ask<{ userMentionsConnection: Page<{ name: string }> }>(
      'ann',
      query,
      { searchQuery, meta },
    );
    return userMentionsConnection.edges.map(({ node }) => node.name);
  };
  const inChat = { entityType: 'CHAT', chatID: group.id };
  expect(await names('', inChat)).toEqual(['ben', 'cleo']);
  expect(await names('C', inChat)).toEqual(['cleo']);
  expect(await names('', { entityType: 'POST' })).toEqual(['ben']);
});

test('recommends only chats where the user may write for sharing a post, most used first', async () => {
  const backend = await start({ scenario: someChats });
  const { controls } = backend;
  const offered = async (search: string) => {
    const query = `{ getRecommendedChats(input: { kind: SharingPost, search: "${search}" }) {
      edges { node { name } } } }`;
    const answer = await controls.ask<{ getRecommendedChats: Page<{ name: string }> }>('ann', query);
    return answer.getRecommendedChats.edges.map(({ node }) => node.name);
  };
  const chat = controls.chat('ann', 'cleo');
  for (let i = 0; i < 30; i++) await controls.say('ann', chat.id, 'hi');
  await controls.say('ben', controls.chat('ann', 'ben').id, 'last');
  expect((await offered(''))[0]).toBe('cleo');
  expect(await offered('')).toHaveLength(4);
  expect(await offered('vinyl')).toEqual([]);
  backend.data.blocks.set(personId('ben'), personId('ann'), true);
  expect(await offered('be')).toEqual([]);
});
