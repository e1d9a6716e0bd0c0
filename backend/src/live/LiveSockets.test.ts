/*
 * Starts a back end per test, connects live clients to it and checks what reaches them. Each
 * client keeps a log of its connection, with entries such as "connected" or a closing code and
 * reason, while a subscription has its own result, events and end. The tests change state through
 * the back end's controls or a mutation, then poll the logs, because frames arrive some time after
 * the call that caused them. Subscriptions have to be in place before that change, since the
 * server pushes only to connections that are already subscribed.
 */
import { connect as openConnection } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { expect, test } from 'vitest';
import { addChat } from '../data/chats.ts';
import { addPerson } from '../data/people.ts';
import { someChats } from '../features/chat/sample/someChats.ts';
import { addSamplePerson } from '../sample/people.ts';
import { backendStarter } from '../testing/backendStarter.ts';
import { subscribe, liveClientConnector } from '../testing/liveClients.ts';

const start = backendStarter();
const connect = liveClientConnector();
const sendMessage = `mutation ($chatId: ID!, $content: String!, $repliedToId: ID) {
  sendChatMessage(chatId: $chatId, message: { content: $content, type: TEXT, repliedToMessageId: $repliedToId }) { id }
}`;

test('a message is published to its chat, and updates the badge and banner of the other participants', async () => {
  const backend = await start();
  const { controls } = backend;
  const [ann, ben] = [controls.person('ann'), controls.person('ben')];
  const chat = controls.chat('ann', 'ben');
  // Signs in anew on every call, so a client that asks again gets a fresh token.
  const token = () => controls.signIn('ann').accessToken;
  const { client } = connect(backend, token);
  const [chatChannel, ownChannel] = [await subscribe(client, chat.id), await subscribe(client, ann.id)];
  // This kind of connection needs no subscribe call: the server adds the person's own id to its
  // channels when it accepts the token.
  const notifyClient = connect(backend, token, '/notify/connection/websocket');
  // A notification sent before the token is accepted would reach nobody and not be repeated, so
  // the message has to wait for this.
  await expect.poll(() => notifyClient.log).toEqual(['connected']);

  const variables = { chatId: chat.id, content: 'hi 👋', repliedToId: chat.messages[0]!.id };
  const { sendChatMessage } = await controls.runAs<{ sendChatMessage: { id: string } }>(
    'ben',
    sendMessage,
    variables,
  );
  // The first entry is "connected", the second is the notification.
  await expect.poll(() => notifyClient.log).toHaveLength(2);

  expect(chatChannel.events).toMatchObject([
    {
      event: 'message.new',
      payload: {
        id: sendChatMessage.id,
        content: 'hi 👋',
        type: 'TEXT',
        author: { username: 'ben', profileImage: expect.stringContaining(`${backend.url}/media/`) as string },
        member: { userId: ben.id, role: 'MEMBER' },
        reactions: [],
        attachments: [],
        component: null,
        replyContent: { content: chat.messages[0]!.content },
      },
    },
  ]);
  const chatUpdated = { chatId: chat.id, unreadMessagesCount: 3, chatType: 'SINGLE' };
  expect(ownChannel.events).toEqual([{ event: 'chat.updated', payload: chatUpdated }]);
  const expectedNotification = {
    action: 'message',
    title: 'ben',
    fromId: ben.id,
    fromType: 1,
    subSourceId: chat.id,
    subSourceType: 5,
  };
  expect(notifyClient.log[1]).toMatch(new RegExp(`^${ann.id} `));
  // A log line is the channel, a space and the JSON. The id takes 36 characters, so the JSON
  // starts at index 37.
  expect(JSON.parse(notifyClient.log[1]!.slice(37))).toMatchObject(expectedNotification);
});

test('people can only subscribe to channels that they may see', async () => {
  const backend = await start({ scenario: someChats });
  const { controls, data } = backend;
  const { id: outsiderId } = addPerson(data, { username: 'outsider', phone: '' });
  const group = addChat(data, { type: 'GROUP', people: [outsiderId] });
  const [publicCircle, privateCircle] = [controls.circle('street food'), controls.circle('vinyl sundays')];
  // Has to happen before the subscription attempt, because access is decided at the moment of
  // subscribing.
  privateCircle.visibility = 'PRIVATE';
  const { client } = connect(backend, () => controls.signIn('outsider').accessToken);
  const trySubscribing = async (channel: string) => (await subscribe(client, channel)).result;
  const results = {
    'own channel': await trySubscribing(outsiderId),
    'own group': await trySubscribing(group.id),
    'public circle': await trySubscribing(publicCircle.chatId),
    'another person’s channel': await trySubscribing(controls.person('ann').id),
    'chat of others': await trySubscribing(controls.chat('ann', 'ben').id),
    'private circle': await trySubscribing(privateCircle.chatId),
    'unknown channel': await trySubscribing('x'),
  };
  // The server's error code and message. An unknown channel gets the same answer as a forbidden
  // one, so the reply doesn't reveal which ids exist.
  const denied = '103 permission denied';
  expect(results).toEqual({
    'own channel': 'ready',
    'own group': 'ready',
    'public circle': 'ready',
    'another person’s channel': denied,
    'chat of others': denied,
    'private circle': denied,
    'unknown channel': denied,
  });
});

test('clients are asked for a new token if it has expired when they connect, or expires later', async () => {
  const backend = await start({ shortTokens: true });
  const { controls } = backend;
  // A negative lifetime makes the token expired from the start. Its session still exists, so the
  // server answers with error 109, after which the client may retry, and not with the final 3500.
  const expired = controls.signIn('ann', {
    accessTokenTtlSeconds: -1,
    refreshTokenTtlSeconds: 60,
  }).accessToken;
  const tokens = [expired];
  // The first call takes the expired token out of the list. Later calls find the list empty and
  // sign in again, which is why the second attempt succeeds.
  const { log } = connect(backend, () => tokens.shift() ?? controls.signIn('ann').accessToken);
  await expect.poll(() => log).toEqual(['error 109', 'connected']);
  // Brings the connection past its token's expiry, so that the server's regular check closes it
  // with 3005. The client then fetches another token and connects again.
  controls.skipTime(21);
  await expect.poll(() => log).toEqual(['error 109', 'connected', '3005 connection expired', 'connected']);
});

test('clients reconnect after a shutdown of the back end, but not after their tokens were revoked', async () => {
  const backend = await start();
  const { controls } = backend;
  // Signed in once and reused, unlike Ben's token: a function that signs in again would give Ann a
  // valid session after the revocation.
  const annsToken = controls.signIn('ann').accessToken;
  const [ann, ben] = [
    connect(backend, () => annsToken),
    connect(backend, () => controls.signIn('ben').accessToken),
  ];
  await expect.poll(() => [...ann.log, ...ben.log]).toEqual(['connected', 'connected']);
  controls.endSessions('ann');
  await expect.poll(() => ann.log).toEqual(['connected', 'left 3500 invalid token']);
  // Even an explicit attempt fails, because the client presents the same revoked token. The slice
  // skips the two entries from before.
  ann.client.connect();
  await expect.poll(() => ann.log.slice(2)).toEqual(['left 3500 invalid token']);
  await backend.close();
  // Only the first two entries are compared, as Ben's client may go on to log failed attempts to
  // reconnect.
  await expect.poll(() => ben.log.slice(0, 2)).toEqual(['connected', '3001 shutdown']);
});

test('unsubscribing a person from a chat keeps their connection open', async () => {
  const backend = await start();
  const { client, log } = connect(backend, () => backend.controls.signIn('ann').accessToken);
  const chat = backend.controls.chat('street food');
  const { ended } = await subscribe(client, chat.id);
  backend.controls.unsubscribe('ann', chat.id);
  // Resolves once the server's unsubscribe push arrives, so the log is checked after the event
  // that could have closed the connection.
  expect(await ended).toBe('2000 server unsubscribe');
  expect(log).toEqual(['connected']);
});

// "$circle" and "$guest" are plain text that the test replaces with ids, not GraphQL variables.
// Only the first occurrence of each is replaced, so a mutation may contain each just once.
test.each([
  [
    'the circle becomes private',
    'updateCircle(updateCircleInput: { circleId: "$circle", payload: { visibility: PRIVATE } }) { id }',
  ],
  ['they are banned', 'banUserInCircle(banUserInput: { circleId: "$circle", userId: "$guest" }) { userId }'],
])('guests are unsubscribed from a circle when %s', async (_, mutation) => {
  const backend = await start();
  const { controls, data } = backend;
  const guest = addSamplePerson(data, 'cleo').id;
  const { id, chatId } = controls.circle('street food');
  const { client } = connect(backend, () => controls.signIn('cleo').accessToken);
  // Cleo gets in as a guest because the circle is still public here. Both mutations take that
  // access away.
  const { ended } = await subscribe(client, chatId);
  await controls.runAs('ann', `mutation { ${mutation.replace('$circle', id).replace('$guest', guest)} }`);
  expect(await ended).toBe('2000 server unsubscribe');
});

test('after a cut with stayDown, clients can reconnect only after restoreWebsockets', async () => {
  const backend = await start();
  const { log } = connect(backend, () => backend.controls.signIn('ann').accessToken);
  await expect.poll(() => log).toEqual(['connected']);
  backend.controls.cutWebsockets({ stayDown: true });
  // Leaves the client time to attempt a reconnection, which must not succeed yet.
  await new Promise((resolve) => setTimeout(resolve, 150));
  // Counts the successes only, since the cut itself and failed attempts can add other lines.
  expect(log.filter((line) => line === 'connected')).toHaveLength(1);
  backend.controls.restoreWebsockets();
  await expect.poll(() => log.filter((line) => line === 'connected')).toHaveLength(2);
});

test('survives clients that disconnect before they are refused', async () => {
  const backend = await start();
  const connectAndReset = async (_: unknown, i: number) => {
    const connection = openConnection(Number(new URL(backend.url).port), '127.0.0.1');
    // The reset can also raise an error on this side, which would be thrown without a listener.
    connection.on('error', () => {});
    // An upgrade request for an unknown path, which the server refuses with a 404 response.
    connection.write('GET /nothing HTTP/1.1\r\nHost: x\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n');
    // Delays of 0 to 3 ms spread the resets, so that some can hit the server before or while it
    // writes its refusal.
    await wait(i % 4);
    connection.resetAndDestroy();
  };
  await Promise.all(Array.from({ length: 100 }, connectAndReset));
  // An unhandled socket error would fail the test run.
  expect((await fetch(backend.url)).status).toBe(404);
});
