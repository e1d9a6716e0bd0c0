import { expect, test } from 'vitest';
import type { Chat } from '../../data/chats.ts';
import type { Backend } from '../../server.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { subscribe, liveClients } from '../../testing/liveClients.ts';
import { someChats } from './sample/someChats.ts';

const start = backendStarter();
const connect = liveClients();

const plans = ['weekend plans'];

/** Collects all events that a person's app receives from a chat's channel and their own, in the order of arrival. */
async function listen({ controls, ...backend }: Backend, username: string, chat: Chat) {
  const { client } = connect({ controls, ...backend }, () => controls.signIn(username).accessToken);
  const { events } = await subscribe(client, chat.id);
  await subscribe(client, controls.person(username).id, events);
  return events;
}

test('participants receive each change once and in order, with their own unread count', async () => {
  const backend = await start({ scenario: someChats });
  const { controls } = backend;
  const chat = backend.controls.chat(...plans);
  const [ben, cleo] = [await listen(backend, 'ben', chat), await listen(backend, 'cleo', chat)];
  const write = (content: string) => controls.say('ann', chat.id, content);
  const act = (username: string, field: string, messageId: string, selection = '{ success }') =>
    controls.ask(username, `mutation ($messageId: ID!) { ${field} ${selection} }`, { messageId });

  const [one, two] = [await write('one'), await write('two')];
  await act('cleo', 'reactToMessage(messageId: $messageId, reaction: "❤️")', two, '{ hasReacted count }');
  await act('ben', 'reactToMessage(messageId: $messageId, reaction: "❤️")', two, '{ hasReacted count }');
  await act('ben', 'unreactToMessage(messageId: $messageId, reaction: "❤️")', two, '{ hasReacted count }');
  await act('ben', 'markMessageAsRead(messageId: $messageId)', one);
  await act('ann', 'deleteMessage(messageId: $messageId)', one);
  await act('ben', 'markMessageAsRead(messageId: $messageId)', two);

  const unread = (count: number) => ({
    event: 'chat.updated',
    payload: { chatId: chat.id, unreadMessagesCount: count, chatType: 'GROUP' },
  });
  const message = (content: string) => ({ event: 'message.new', payload: { content } });
  const reacted = (count: number) => ({
    event: 'message.reacted',
    payload: { messageId: two, reaction: '❤️', count },
  });
  const deleted = { event: 'message.deleted', payload: { chatId: chat.id, messageId: one } };
  const both = [message('one'), unread(1), message('two'), unread(2), reacted(1), reacted(2), reacted(1)];
  await expect.poll(() => ben).toMatchObject([...both, unread(1), deleted, unread(0)]);
  await expect.poll(() => cleo).toMatchObject([...both, deleted, unread(1)]);
});

test('removing a person from a chat resets their unread count', async () => {
  const backend = await start({ scenario: someChats });
  const { controls } = backend;
  const [group, circleChat] = [controls.chat(...plans), controls.chat('street food')];
  const ben = await listen(backend, 'ben', group);
  const counts = ({ id }: Chat) =>
    ben.flatMap(({ event, payload }) =>
      event === 'chat.updated' && payload.chatId === id ? payload.unreadMessagesCount : [],
    );
  for (const { id } of [group, circleChat]) await controls.say('ann', id, 'soup?');
  const variables = { chatId: group.id, circleId: controls.circle('street food').id };
  await controls.ask(
    'ann',
    `mutation ($chatId: ID!, $circleId: ID!, $userId: ID!) {
      removeUserFromChat(chatId: $chatId, userId: $userId) { success }
      banUserInCircle(banUserInput: { circleId: $circleId, userId: $userId }) { userId }
    }`,
    { ...variables, userId: controls.person('ben').id },
  );
  await expect.poll(() => [group, circleChat].map((chat) => counts(chat).at(-1))).toEqual([0, 0]);
});

/** Ann directs the group and "street food". */
test.each<[string, chat: string[], writer: string, deleter: string, allowed: boolean]>([
  ['allowed for one’s own', plans, 'ben', 'ben', true],
  ['refused for another member’s', plans, 'ann', 'ben', false],
  ['allowed for the group’s director', plans, 'ben', 'ann', true],
  ['allowed for the circle’s director', ['street food'], 'ben', 'ann', true],
  ['refused for a member of the circle', ['street food'], 'ann', 'ben', false],
  ['refused for the other person in a direct chat', ['ann', 'ben'], 'ben', 'ann', false],
])('deleting a message: %s', async (_, names, writer, deleter, allowed) => {
  const backend = await start({ scenario: someChats });
  const { controls } = backend;
  const chat = controls.chat(...names);
  await controls.say(writer, chat.id, 'oops');
  const message = chat.messages.at(-1)!;
  const answer = controls.ask(deleter, `mutation { deleteMessage(messageId: "${message.id}") { success } }`);
  if (allowed) await answer;
  else await expect(answer).rejects.toThrow('PermissionDenied');
  expect(chat.messages.includes(message)).toBe(!allowed);
});

test('link previews arrive after the message, and reveal nothing from private circles', async () => {
  const backend = await start({ scenario: someChats });
  const { controls, data, url } = backend;
  const chat = backend.controls.chat(...plans);
  const events = await listen(backend, 'ben', chat);
  const content = `${url}/c/Street%20Food, ${url}/p/text000001. ${url}/p/x https://example.org/c/street%20food`;
  await controls.say('ann', chat.id, content);
  const embeds = (...statuses: [string, string][]) => ({
    payload: { embeds: statuses.map(([status, title]) => ({ status, linkMetaData: { title } })) },
  });
  const title = (data.posts.getByShortId('text000001')!.content as { text: string }).text;
  const [loading, failed] = [['LOADING', ''] as [string, string], ['ERROR', ''] as [string, string]];
  await expect
    .poll(() => events.filter(({ event }) => event !== 'chat.updated'))
    .toMatchObject([
      embeds(loading, loading, loading),
      embeds(['SUCCESS', 'street food'], ['SUCCESS', title], failed),
    ]);

  events.length = 0;
  controls.circle('street food').visibility = 'PRIVATE';
  await controls.say('ann', chat.id, `${url}/p/text000001`);
  await expect.poll(() => events.at(-1)).toMatchObject({ event: 'message.updated', ...embeds(failed) });
});

test('live events omit posts of private circles, which only members can request', async () => {
  const backend = await start({ scenario: someChats });
  const { controls, data } = backend;
  const circle = controls.circle('street food');
  const { ben, cleo } = { ben: controls.person('ben').id, cleo: controls.person('cleo').id };
  circle.visibility = 'PRIVATE';
  circle.members.delete(ben);
  const chat = controls.chat('ann', 'ben');
  const events = await listen(backend, 'ben', chat);

  const component = `component: { type: POST, entity: { entityId: "${data.posts.getByShortId('text000001')!.id}" } }`;
  const postShown = 'component { payload { ... on ChatMessagePost { post { author { username } } } } }';
  const share = `mutation { sendChatMessage(chatId: "${chat.id}", message: { content: "", type: COMPONENT, ${component} }) {
    ${postShown}
  } }`;
  expect(await controls.ask('ann', share)).toMatchObject({
    sendChatMessage: { component: { payload: { post: { author: { username: 'ben' } } } } },
  });
  await expect(controls.ask('ben', share)).rejects.toThrow('PermissionDenied');
  await controls.ask(
    'ann',
    `mutation { inviteUsersToCircle(inviteToCircleInput: { circleId: "${circle.id}", userIDs: ["${ben}", "${cleo}"] }) { id } }`,
  );
  await controls.ask(
    'ben',
    `mutation { userGlitterBomb(targetUserID: "${controls.person('ann').id}") { success } }`,
  );

  const shows = (type: string, payload: object) => ({ type, payload });
  await expect
    .poll(() => events.filter(({ event }) => event === 'message.new').map(({ payload }) => payload.component))
    .toMatchObject([
      shows('POST', { post: null }),
      shows('CIRCLE_INVITE', { userId: ben, circle: { name: circle.name, iJoined: false, role: 'NONE' } }),
      shows('GLITTER_BOMB', { sender: { username: 'ben' } }),
    ]);
});

interface ShownMessage {
  content: string;
  attachments: { url: string; fileType: string }[];
  embeds: { linkMetaData: { title: string } }[];
  component: {
    payload: { post?: { title: string } | null; circle?: { name: string }; sender?: { username: string } };
  } | null;
  reactions: { reaction: string; hasReacted: boolean; count: number }[];
  replyContent: { content: string } | null;
}

test('the sample chat has every kind of message, and a thumbnail for each file', async () => {
  const backend = await start({ scenario: someChats });
  const query = `{ chat(id: "${backend.controls.chat(...plans).id}") { messagesConnection(cursor: { id: "", limit: 50, dir: forward }) {
    edges { node {
      content attachments { url fileType } embeds { linkMetaData { title } } reactions { reaction hasReacted count }
      component { payload {
        ... on ChatMessagePost { post { title } } ... on ChatCircleInvite { circle { name } }
        ... on ChatGlitterBomb { sender { username } }
      } }
      replyContent { content }
    } }
  } } }`;
  const { chat } = await backend.controls.ask<{
    chat: { messagesConnection: { edges: { node: ShownMessage }[] } };
  }>('ann', query);
  const shown = chat.messagesConnection.edges.map(({ node }) => node).toReversed();
  const files = shown.flatMap(({ attachments }) => attachments);
  expect(files.map(({ fileType }) => fileType)).toEqual([
    ...Array(11).fill('image'),
    'video',
    'application/pdf',
  ]);
  expect(shown.flatMap(({ embeds }) => embeds.map(({ linkMetaData }) => linkMetaData.title))).toEqual([
    'street food',
  ]);
  expect(shown.flatMap(({ component }) => component?.payload ?? [])).toEqual([
    { post: { title: '' } },
    { post: null },
    { circle: { name: 'vinyl sundays' } },
    { sender: { username: 'cleo' } },
  ]);
  expect(shown[2]).toMatchObject({
    reactions: [{ reaction: '😂', hasReacted: true, count: 2 }],
    replyContent: { content: shown[1]!.content },
  });
  for (const { url, fileType } of files) {
    const [file, small] = [await fetch(url), await fetch(url.replace(/\.\w+$/, '_thumb.jpg'))];
    expect([file.status, file.headers.get('content-type')]).toEqual([200, expect.stringMatching(fileType)]);
    expect([small.status, small.headers.get('content-type')]).toEqual([200, expect.stringMatching('image')]);
  }
});
