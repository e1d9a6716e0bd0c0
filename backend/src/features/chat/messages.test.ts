/*
 * Runs whole chats against a started backend, with people signed in as ann, ben and cleo. Changes
 * go through GraphQL mutations or the test controls, and the effects are read from the live
 * events, the stored chat or a query. Events arrive asynchronously, so the tests poll a growing
 * array until it matches. Each test starts its own backend with the same sample scenario, which
 * lets it change circles and members freely.
 */
import { expect, test } from 'vitest';
import type { Chat } from '../../data/chats.ts';
import type { Backend } from '../../server.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { subscribe, liveClientConnector } from '../../testing/liveClients.ts';
import { someChats } from './sample/someChats.ts';

const start = backendStarter();
const connect = liveClientConnector();

const weekendPlans = ['weekend plans'];

/** Collects all events that a person's app receives from a chat's channel and their own, in the order of arrival. */
async function listen({ controls, ...backend }: Backend, username: string, chat: Chat) {
  // The token is passed as a function, so signing in happens when the client asks for it.
  const { client } = connect({ controls, ...backend }, () => controls.signIn(username).accessToken);
  const { events } = await subscribe(client, chat.id);
  // Passing the first subscription's array makes both channels write into one list, which is what
  // allows the order between chat events and personal events to be checked.
  await subscribe(client, controls.person(username).id, events);
  return events;
}

test('participants receive each change once and in order, with their own unread count', async () => {
  const backend = await start({ scenario: someChats });
  const { controls } = backend;
  const chat = backend.controls.chat(...weekendPlans);
  // Both listeners have to be subscribed before the first message is sent, or they would miss its
  // events.
  const [bensEvents, cleosEvents] = [await listen(backend, 'ben', chat), await listen(backend, 'cleo', chat)];
  const sendAsAnn = (content: string) => controls.sendMessage('ann', chat.id, content);
  const runMutation = (username: string, field: string, messageId: string, selection = '{ success }') =>
    controls.runAs(username, `mutation ($messageId: ID!) { ${field} ${selection} }`, { messageId });

  // The sends are awaited one after the other, so "one" surely comes before "two" in the chat.
  const [one, two] = [await sendAsAnn('one'), await sendAsAnn('two')];
  await runMutation(
    'cleo',
    'reactToMessage(messageId: $messageId, reaction: "❤️")',
    two,
    '{ hasReacted count }',
  );
  await runMutation(
    'ben',
    'reactToMessage(messageId: $messageId, reaction: "❤️")',
    two,
    '{ hasReacted count }',
  );
  await runMutation(
    'ben',
    'unreactToMessage(messageId: $messageId, reaction: "❤️")',
    two,
    '{ hasReacted count }',
  );
  // Ben reads "one" before it is deleted and cleo doesn't. This is the difference between their
  // expected events below.
  await runMutation('ben', 'markMessageAsRead(messageId: $messageId)', one);
  await runMutation('ann', 'deleteMessage(messageId: $messageId)', one);
  await runMutation('ben', 'markMessageAsRead(messageId: $messageId)', two);

  const unreadEvent = (count: number) => ({
    event: 'chat.updated',
    payload: { chatId: chat.id, unreadMessagesCount: count, chatType: 'GROUP' },
  });
  // The expectations name only some fields, because toMatchObject ignores additional properties of
  // the events.
  const messageEvent = (content: string) => ({ event: 'message.new', payload: { content } });
  const reactionEvent = (count: number) => ({
    event: 'message.reacted',
    payload: { messageId: two, reaction: '❤️', count },
  });
  const deletionEvent = { event: 'message.deleted', payload: { chatId: chat.id, messageId: one } };
  // The three reaction counts follow cleo's reaction, ben's reaction and ben's withdrawal: 1, 2,
  // 1. Both people receive these events, ben also for his own changes.
  const commonEvents = [
    messageEvent('one'),
    unreadEvent(1),
    messageEvent('two'),
    unreadEvent(2),
    reactionEvent(1),
    reactionEvent(2),
    reactionEvent(1),
  ];
  // toMatchObject compares the length of arrays, so a duplicate event would fail here. Ben's count
  // falls to 1 when he reads "one". Its deletion brings him no new count, as he had read it, and
  // reading "two" takes him to 0.
  await expect
    .poll(() => bensEvents)
    .toMatchObject([...commonEvents, unreadEvent(1), deletionEvent, unreadEvent(0)]);
  // Cleo has read nothing, so the deletion itself lowers her count from 2 to 1.
  await expect.poll(() => cleosEvents).toMatchObject([...commonEvents, deletionEvent, unreadEvent(1)]);
});

test('removing a person from a chat resets their unread count', async () => {
  const backend = await start({ scenario: someChats });
  const { controls } = backend;
  const [group, circleChat] = [controls.chat(...weekendPlans), controls.chat('street food')];
  const bensEvents = await listen(backend, 'ben', group);
  // Lists the counts published for one chat, in order. Ben's client subscribes to the group and to
  // his own channel, so counts for the circle's chat can only reach him through the latter.
  const unreadCountsOf = ({ id }: Chat) =>
    bensEvents.flatMap(({ event, payload }) =>
      event === 'chat.updated' && payload.chatId === id ? payload.unreadMessagesCount : [],
    );
  // Gives ben something unread in both chats, so that a later 0 stands for a real change.
  for (const { id } of [group, circleChat]) await controls.sendMessage('ann', id, 'soup?');
  const variables = { chatId: group.id, circleId: controls.circle('street food').id };
  // One request covers both ways of losing a chat: being removed from a group, and being banned
  // from the circle that a chat belongs to. GraphQL runs the fields of a mutation in sequence.
  await controls.runAs(
    'ann',
    `mutation ($chatId: ID!, $circleId: ID!, $userId: ID!) {
      removeUserFromChat(chatId: $chatId, userId: $userId) { success }
      banUserInCircle(banUserInput: { circleId: $circleId, userId: $userId }) { userId }
    }`,
    { ...variables, userId: controls.person('ben').id },
  );
  // Only the latest count of each chat matters. Before any event arrives it is undefined, which
  // doesn't equal 0, so the polling goes on.
  await expect.poll(() => [group, circleChat].map((chat) => unreadCountsOf(chat).at(-1))).toEqual([0, 0]);
});

/** Ann directs the group and "street food". */
test.each<[string, chat: string[], writer: string, deleter: string, allowed: boolean]>([
  ['allowed for one’s own', weekendPlans, 'ben', 'ben', true],
  ['refused for another member’s', weekendPlans, 'ann', 'ben', false],
  ['allowed for the group’s director', weekendPlans, 'ben', 'ann', true],
  ['allowed for the circle’s director', ['street food'], 'ben', 'ann', true],
  ['refused for a member of the circle', ['street food'], 'ann', 'ben', false],
  ['refused for the other person in a direct chat', ['ann', 'ben'], 'ben', 'ann', false],
])('deleting a message: %s', async (_, names, writer, deleter, allowed) => {
  const backend = await start({ scenario: someChats });
  const { controls } = backend;
  const chat = controls.chat(...names);
  await controls.sendMessage(writer, chat.id, 'oops');
  // Keeps the object itself, because the last check looks for it in the chat's list after the
  // deletion.
  const message = chat.messages.at(-1)!;
  // Not awaited yet, since the outcome to wait for depends on the row: success or a refusal.
  const deletion = controls.runAs(
    deleter,
    `mutation { deleteMessage(messageId: "${message.id}") { success } }`,
  );
  if (allowed) await deletion;
  else await expect(deletion).rejects.toThrow('PermissionDenied');
  // Covers both outcomes: an allowed deletion takes the message out of the list, and a refused one
  // leaves it there.
  expect(chat.messages.includes(message)).toBe(!allowed);
});

test('link previews arrive after the message, and reveal nothing from private circles', async () => {
  const backend = await start({ scenario: someChats });
  const { controls, data, url } = backend;
  const chat = backend.controls.chat(...weekendPlans);
  const events = await listen(backend, 'ben', chat);
  // Four links that test the recognition: a circle with other capitals and a comma behind it, a
  // post followed by a full stop, a post that doesn't exist, and a circle's path on a foreign
  // host. Only the first three are expected to get a preview.
  const content = `${url}/c/Street%20Food, ${url}/p/text000001. ${url}/p/x https://example.org/c/street%20food`;
  await controls.sendMessage('ann', chat.id, content);
  // Turns pairs of status and title into the expected part of an event, in the order of the links
  // in the message.
  const eventWithEmbeds = (...statuses: [string, string][]) => ({
    payload: { embeds: statuses.map(([status, title]) => ({ status, linkMetaData: { title } })) },
  });
  const title = (data.posts.getByShortId('text000001')!.content as { text: string }).text;
  const [loading, failed] = [['LOADING', ''] as [string, string], ['ERROR', ''] as [string, string]];
  // Unread counts are filtered out because they arrive between the two events of interest: first
  // the message with all previews loading, then the update with their results.
  await expect
    .poll(() => events.filter(({ event }) => event !== 'chat.updated'))
    .toMatchObject([
      eventWithEmbeds(loading, loading, loading),
      eventWithEmbeds(['SUCCESS', 'street food'], ['SUCCESS', title], failed),
    ]);

  // Empties the array in place, since the subscriptions keep writing to this same object.
  events.length = 0;
  // Changes the stored circle directly. The same post link that gave a title above must now fail,
  // even though ann, who sends it, directs the circle: everybody in the chat would see the
  // preview.
  controls.circle('street food').visibility = 'PRIVATE';
  await controls.sendMessage('ann', chat.id, `${url}/p/text000001`);
  // Polls the last event, so the message's first appearance and the unread count may pass before
  // the update arrives.
  await expect
    .poll(() => events.at(-1))
    .toMatchObject({ event: 'message.updated', ...eventWithEmbeds(failed) });
});

test('live events omit posts of private circles, which only members can request', async () => {
  const backend = await start({ scenario: someChats });
  const { controls, data } = backend;
  const circle = controls.circle('street food');
  const { ben, cleo } = { ben: controls.person('ben').id, cleo: controls.person('cleo').id };
  circle.visibility = 'PRIVATE';
  // Ben leaves the circle but stays in the direct chat, so he receives events about content that
  // he may no longer see.
  circle.members.delete(ben);
  const chat = controls.chat('ann', 'ben');
  const events = await listen(backend, 'ben', chat);

  const component = `component: { type: POST, entity: { entityId: "${data.posts.getByShortId('text000001')!.id}" } }`;
  const postSelection = 'component { payload { ... on ChatMessagePost { post { author { username } } } } }';
  const sharePost = `mutation { sendChatMessage(chatId: "${chat.id}", message: { content: "", type: COMPONENT, ${component} }) {
    ${postSelection}
  } }`;
  // The response to ann is resolved for her as a member and contains the post. The event for the
  // same message, checked at the end, has null instead.
  expect(await controls.runAs('ann', sharePost)).toMatchObject({
    sendChatMessage: { component: { payload: { post: { author: { username: 'ben' } } } } },
  });
  // Ben is refused although he wrote the post, because he isn't in the private circle any more.
  await expect(controls.runAs('ben', sharePost)).rejects.toThrow('PermissionDenied');
  // Two people are invited, but ben must see only the invitation addressed to him.
  await controls.runAs(
    'ann',
    `mutation { inviteUsersToCircle(inviteToCircleInput: { circleId: "${circle.id}", userIDs: ["${ben}", "${cleo}"] }) { id } }`,
  );
  // Goes from ben to ann and lands in the same direct chat, so his listener receives it too.
  await controls.runAs(
    'ben',
    `mutation { userGlitterBomb(targetUserID: "${controls.person('ann').id}") { success } }`,
  );

  const expectedComponent = (type: string, payload: object) => ({ type, payload });
  // Exactly three new messages are expected, which also shows that ben's refused attempt sent
  // none. The invitation does name the private circle, with ben as an outsider.
  await expect
    .poll(() => events.filter(({ event }) => event === 'message.new').map(({ payload }) => payload.component))
    .toMatchObject([
      expectedComponent('POST', { post: null }),
      expectedComponent('CIRCLE_INVITE', {
        userId: ben,
        circle: { name: circle.name, iJoined: false, role: 'NONE' },
      }),
      expectedComponent('GLITTER_BOMB', { sender: { username: 'ben' } }),
    ]);
});

/**
 * Mirrors the selection of the query below. Of the payload's optional fields, a message has the
 * one that belongs to its kind of component, and a post can be null when it isn't shown.
 */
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
  // The expectations below are exact, so this one page has to hold the entire chat.
  const query = `{ chat(id: "${backend.controls.chat(...weekendPlans).id}") { messagesConnection(cursor: { id: "", limit: 50, dir: forward }) {
    edges { node {
      content attachments { url fileType } embeds { linkMetaData { title } } reactions { reaction hasReacted count }
      component { payload {
        ... on ChatMessagePost { post { title } } ... on ChatCircleInvite { circle { name } }
        ... on ChatGlitterBomb { sender { username } }
      } }
      replyContent { content }
    } }
  } } }`;
  const { chat } = await backend.controls.runAs<{
    chat: { messagesConnection: { edges: { node: ShownMessage }[] } };
  }>('ann', query);
  // Pages list the newest message first. Reversing them gives the order of writing, on which the
  // expected lists and the indexes below rely.
  const shownMessages = chat.messagesConnection.edges.map(({ node }) => node).toReversed();
  const files = shownMessages.flatMap(({ attachments }) => attachments);
  // Images and videos are typed by their kind alone, and other files by their full media type.
  expect(files.map(({ fileType }) => fileType)).toEqual([
    ...Array(11).fill('image'),
    'video',
    'application/pdf',
  ]);
  expect(shownMessages.flatMap(({ embeds }) => embeds.map(({ linkMetaData }) => linkMetaData.title))).toEqual(
    ['street food'],
  );
  // Messages without a component fall away, leaving the payloads in order. The second post is one
  // that ann doesn't get to see.
  expect(shownMessages.flatMap(({ component }) => component?.payload ?? [])).toEqual([
    { post: { title: '' } },
    { post: null },
    { circle: { name: 'vinyl sundays' } },
    { sender: { username: 'cleo' } },
  ]);
  // The third message replies to the one right before it. The query runs as ann, so hasReacted
  // means that she is one of the two people.
  expect(shownMessages[2]).toMatchObject({
    reactions: [{ reaction: '😂', hasReacted: true, count: 2 }],
    replyContent: { content: shownMessages[1]!.content },
  });
  for (const { url, fileType } of files) {
    // The thumbnail's address replaces the file's extension: "a.mp4" becomes "a_thumb.jpg". It
    // must be an image even for the video and the PDF.
    const [file, thumbnail] = [await fetch(url), await fetch(url.replace(/\.\w+$/, '_thumb.jpg'))];
    expect([file.status, file.headers.get('content-type')]).toEqual([200, expect.stringMatching(fileType)]);
    expect([thumbnail.status, thumbnail.headers.get('content-type')]).toEqual([
      200,
      expect.stringMatching('image'),
    ]);
  }
});
