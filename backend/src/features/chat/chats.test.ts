/*
 * Tests chat lists, leaving chats, message pages, mention suggestions and recommended chats
 * through GraphQL queries, run mostly as Ann. Several tests change the data between two requests,
 * by leaving a chat, deleting a message or blocking someone, and then check that the next answer
 * still fits. `listChats` does the querying for the tests of the chat list; the others write their
 * own queries and share the `Page` shape and the cursor.
 */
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
/**
 * An empty id asks for the first page; otherwise the page begins after the item with this id.
 */
const cursor = (id: string, limit: number) => ({ id, limit, dir: 'forward' });

/**
 * Always lists as Ann, so names and unread counts are those that she sees. The result holds the
 * page info next to the chats and their names.
 */
async function listChats({ controls }: Backend, chatTypes: string[], searchQuery = '', id = '', limit = 50) {
  const query = `query ($searchQuery: String, $chatTypes: [ChatType!], $cursor: CursorInput!) {
    chatsConnection(searchQuery: $searchQuery, chatTypes: $chatTypes, cursor: $cursor) {
      ${pageInfo} edges { node { id name unreadMessagesCount } }
    }
  }`;
  const variables = { chatTypes, searchQuery, cursor: cursor(id, limit) };
  const response = await controls.runAs<{ chatsConnection: Page<{ id: string; name: string }> }>(
    'ann',
    query,
    variables,
  );
  // Renamed because a local `pageInfo` would shadow the constant of that name, and the query above
  // would then fail by reading it before its initialization.
  const { edges, pageInfo: info } = response.chatsConnection;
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
  // A group without a name is called after its participants. The scenario's "weekend plans" has
  // Ben in it too, but must not be found by his name, since it has one of its own.
  addChat(backend.data, { type: 'GROUP', people: ['ann', 'ben', 'cleo'].map(personId) });
  expect((await listChats(backend, chatTypes, searchQuery)).names).toEqual(names);
});

test('lists chats by their last message, and continues after a chat that the viewer has left', async () => {
  const backend = await start({ scenario: town });
  const { controls } = backend;
  const chatTypes = ['GROUP', 'SINGLE'];
  const allNames = (await listChats(backend, chatTypes)).names;
  const firstPage = await listChats(backend, chatTypes, '', '', 3);
  // Ann leaves the very chat that the next page's cursor points to. The server must still know its
  // place in the order, or the second page would repeat or skip chats.
  await controls.runAs('ann', `mutation { leaveChat(chatId: "${firstPage.lastId}") { success } }`);
  const secondPage = await listChats(backend, chatTypes, '', firstPage.lastId, 3);
  // The names were taken before she left, so both pages together must give the first six of the
  // old list, including the chat she left.
  expect([...firstPage.names, ...secondPage.names]).toEqual(allNames.slice(0, 6));

  // This chat was fifth in the old list. Her message moves it to the top, and the former first
  // chat becomes second.
  await controls.sendMessage('ann', secondPage.chats[1]!.id, 'hi');
  expect((await listChats(backend, chatTypes)).names.slice(0, 2)).toEqual([secondPage.names[1], allNames[0]]);
});

test('a direct chat that a person has left reappears with the next message', async () => {
  const backend = await start();
  const { controls } = backend;
  const [chat] = (await listChats(backend, ['SINGLE'])).chats;
  await controls.runAs('ann', `mutation { leaveChat(chatId: "${chat!.id}") { success } }`);
  expect((await listChats(backend, ['SINGLE'])).chats).toEqual([]);
  const readChat = `{ chat(id: "${chat!.id}") { name } }`;
  // Leaving takes away Ann's access only. Ben can still read the chat, and sees it under her name.
  await expect(controls.runAs('ann', readChat)).rejects.toThrow('PermissionDenied');
  expect(await controls.runAs('ben', readChat)).toEqual({ chat: { name: 'ann' } });
  // Ben's message brings the chat back to Ann's list with one unread message, so nothing from
  // before she left counts as unread.
  await controls.sendMessage('ben', chat!.id, 'still there?');
  expect((await listChats(backend, ['SINGLE'])).chats).toMatchObject([
    { name: 'ben', unreadMessagesCount: 1 },
  ]);
});

test('the longest-standing member takes over when the director of a group leaves', async () => {
  const { controls, data } = await start({ scenario: someChats });
  const chat = controls.chat('weekend plans');
  await controls.runAs('ann', `mutation { leaveChat(chatId: "${chat.id}") { success } }`);
  // A Map keeps the order of insertion, so this also checks that Ben comes before Cleo, which is
  // why he takes over.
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
  // Pages run from the newest message to the oldest. The ids are copied before the deletion below,
  // so the deleted message is still expected, as the first page has already delivered it.
  const expected = chat.messages.map(({ id }) => id).toReversed();
  const receivedIds: string[] = [];
  // Has no update clause: the end of the body sets `id` and `hasNextPage` from the page just
  // received.
  for (let id = '', hasNextPage = true; hasNextPage;) {
    const variables = { id: chat.id, cursor: cursor(id, 900) };
    const response = await controls.runAs<{ chat: { messagesConnection: Page<{ id: string }> } }>(
      'ben',
      query,
      variables,
    );
    const { edges, pageInfo: info } = response.chat.messagesConnection;
    receivedIds.push(...edges.map(({ node }) => node.id));
    // True for the first page only. Its last message is deleted by its own author, so the second
    // request has a cursor whose message is gone.
    if (!id) {
      const last = data.messages.get(info.lastId)!;
      const author = data.people.get(last.authorId)!.username;
      await controls.runAs(author, `mutation { deleteMessage(messageId: "${last.id}") { success } }`);
    }
    // The parentheses are needed, since a statement that begins with a brace would be parsed as a
    // block.
    ({ lastId: id, hasNextPage } = info);
  }
  expect(receivedIds).toEqual(expected);
});

test('suggests participants for mentions in a chat, and followed people for mentions in a post', async () => {
  const { controls, data } = await start({ scenario: someChats });
  const group = controls.chat('weekend plans');
  // Ann follows Ben but not Cleo, so the two kinds of suggestions differ: the chat offers both, a
  // post only Ben. Ann herself is never suggested.
  data.follows.set(controls.person('ann').id, controls.person('ben').id, true);
  const suggestNames = async (searchQuery: string, meta: object) => {
    const query = `query ($searchQuery: String, $meta: NotifyMeta) {
      userMentionsConnection(searchQuery: $searchQuery, meta: $meta) {
        edges { cursorId node { avatar name followersCount phoneNumber { label number } userType id } }
        pageInfo { lastId firstId length }
      }
    }`;
    const { userMentionsConnection } = await controls.runAs<{
      userMentionsConnection: Page<{ name: string }>;
    }>('ann', query, { searchQuery, meta });
    return userMentionsConnection.edges.map(({ node }) => node.name);
  };
  const inChat = { entityType: 'CHAT', chatID: group.id };
  expect(await suggestNames('', inChat)).toEqual(['ben', 'cleo']);
  expect(await suggestNames('C', inChat)).toEqual(['cleo']);
  expect(await suggestNames('', { entityType: 'POST' })).toEqual(['ben']);
});

test('recommends only chats where the user may write for sharing a post, most used first', async () => {
  const backend = await start({ scenario: someChats });
  const { controls } = backend;
  const recommend = async (search: string) => {
    const query = `{ getRecommendedChats(input: { kind: SharingPost, search: "${search}" }) {
      edges { node { name } } } }`;
    const response = await controls.runAs<{ getRecommendedChats: Page<{ name: string }> }>('ann', query);
    return response.getRecommendedChats.edges.map(({ node }) => node.name);
  };
  const chat = controls.chat('ann', 'cleo');
  // Makes the chat with Cleo the most used, while Ben's single message afterwards is the most
  // recent. Cleo coming first thus shows that use counts, not recency.
  for (let i = 0; i < 30; i++) await controls.sendMessage('ann', chat.id, 'hi');
  await controls.sendMessage('ben', controls.chat('ann', 'ben').id, 'last');
  expect((await recommend(''))[0]).toBe('cleo');
  expect(await recommend('')).toHaveLength(4);
  // The same scenario has the circle chat "vinyl sundays", which the search by circle name above
  // does find, so it is left out here on purpose.
  expect(await recommend('vinyl')).toEqual([]);
  // Ben blocks Ann, not the reverse, and still his chat disappears from her recommendations,
  // because a block in either direction stops her from writing.
  backend.data.blocks.set(personId('ben'), personId('ann'), true);
  expect(await recommend('be')).toEqual([]);
});
