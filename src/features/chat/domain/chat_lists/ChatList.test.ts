// @vitest-environment jsdom
import { backend, startApp } from '../../../../../tools/testChatApps';
import { expect, test, vi } from 'vitest';
import { addChat } from '../../../../../backend/src/data/chats.ts';
import { addCircle, addToCircle } from '../../../../../backend/src/data/circles.ts';
import { addMessage } from '../../../../../backend/src/data/messages.ts';
import type { ChatList } from './ChatList';

const { controls, data } = backend;
const countRequests = (name: string) => controls.requests.of(name).length;
const [ann, ben, cleo] = ['ann', 'ben', 'cleo'].map((name) => controls.person(name).id) as [
  string,
  string,
  string,
];
const waitUntilLoaded = ({ chats }: ChatList) => vi.waitFor(() => expect(chats.value.status).toBe('loaded'));

test('lists each chat once while chats move up during scrolling, and new messages don’t shorten the list', async () => {
  const groups = Array.from({ length: 50 }, (_, i) => {
    const chat = addChat(data, { type: 'GROUP', name: `group ${i}`, people: [ben, ann, cleo] });
    const createdAt = new Date(Date.now() - i * 60_000).toISOString();
    addMessage(data, chat, { authorId: ben, content: 'hi', createdAt });
    chat.participants.get(ann)!.readUpTo = chat.lastMessageNumber;
    return chat;
  });
  const app = await startApp('ann');
  await app.startUnreadSync();
  const { PersonalChats } = await import('./PersonalChats');
  const list = app.locate(PersonalChats);
  const hide = list.keepUpdated();
  await waitUntilLoaded(list);
  expect(app.chatNamesOf(list)).toHaveLength(20);
  // Move up the chat that is the cursor for the next page.
  hide();
  for (const index of [19, 18]) await controls.sendMessage('ben', groups[index]!.id, 'up');
  await list.loadNextPage();
  expect(app.chatNamesOf(list).length).toBeGreaterThan(20);
  expect(new Set(app.chatNamesOf(list)).size).toBe(app.chatNamesOf(list).length);
  const requestCountBefore = countRequests('chatsConnection');
  list.keepUpdated();
  await vi.waitFor(() => expect(countRequests('chatsConnection')).toBe(requestCountBefore + 1));
  const unchangedChat = list.chats.value.list.items.at(-1);
  await controls.sendMessage('ben', groups[30]!.id, 'news');
  await vi.waitFor(() =>
    expect(app.chatNamesOf(list).slice(0, 3)).toEqual(['group 30', 'group 18', 'group 19']),
  );
  expect(list.chats.value.list.items, 'unchanged chats stay the same object').toContain(unchangedChat);
  expect(app.chatNamesOf(list).length).toBeGreaterThan(20);
  const lastCursor = () => controls.requests.of('chatsConnection').at(-1)!.variables['cursor'];
  await vi.waitFor(() =>
    expect(lastCursor(), 'a new message loads only one page').toMatchObject({ limit: 20 }),
  );
  const requestCount = countRequests('chatsConnection');
  await controls.sendMessage('ben', controls.chat('street food').id, 'in a circle');
  await vi.waitFor(() => expect(app.unreadChatIds()).toContain(controls.chat('street food').id));
  await controls.runAs('ann', `mutation { leaveChat(chatId: "${groups[2]!.id}") { success } }`);
  await controls.sendMessage('ben', groups[31]!.id, 'news');
  await vi.waitFor(() => expect(app.chatNamesOf(list)[0]).toBe('group 31'));
  expect(app.chatNamesOf(list), 'the chat left on another phone').not.toContain('group 2');
  expect(
    countRequests('chatsConnection') - requestCount,
    'one page, then all; nothing for the circle’s chat',
  ).toBe(2);
  while (list.chats.value.list.pageInfo.hasNextPage) await list.loadNextPage();
  expect(app.chatNamesOf(list).length).toBe(new Set(app.chatNamesOf(list)).size);
  expect(app.chatNamesOf(list)).toEqual(
    expect.arrayContaining(groups.filter((group) => group !== groups[2]).map(({ name }) => name)),
  );

  const { leaveChat } = await import('./leaveChat');
  controls.planResponse('leaveChat', { refuse: 'Internal' });
  await leaveChat(groups[30]!.id);
  expect(app.chatNamesOf(list)).toContain('group 30');
  await leaveChat(groups[30]!.id);
  expect(app.chatNamesOf(list)).not.toContain('group 30');
  expect(app.unreadChatIds()).not.toContain(groups[30]!.id);
});

test('the latest search wins, and a text that is deleted at once isn’t searched for', async () => {
  const app = await startApp('ben');
  const { PersonalChats } = await import('./PersonalChats');
  const list = app.locate(PersonalChats);
  list.keepUpdated();
  await waitUntilLoaded(list);
  const requestCountBefore = countRequests('chatsConnection');
  list.search('a');
  list.search('');
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(countRequests('chatsConnection')).toBe(requestCountBefore);
  const slowRequest = controls.planResponse('chatsConnection', { hold: true });
  list.search('weekend');
  await slowRequest.arrived;
  list.search('ann');
  await vi.waitFor(() => expect(countRequests('chatsConnection')).toBe(requestCountBefore + 2));
  await waitUntilLoaded(list);
  slowRequest.release();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(app.chatNamesOf(list)).toEqual(['ann']);
});

test('a chat left while the list is loading doesn’t reappear, and one left on another phone disappears', async () => {
  const app = await startApp('ann');
  const { PersonalChats } = await import('./PersonalChats');
  const { leaveChat } = await import('./leaveChat');
  const list = app.locate(PersonalChats);
  /** Leaves a chat while a response that still contains it is in flight. */
  const leaveDuringLoad = async (name: string) => {
    let sendResponse: (() => void) | undefined;
    controls.planResponse('chatsConnection', {
      change: () => new Promise<void>((resolve) => (sendResponse = resolve)),
    });
    const hide = list.keepUpdated();
    await vi.waitFor(() => expect(sendResponse).toBeDefined());
    await leaveChat(controls.chat(name).id);
    sendResponse!();
    return hide;
  };
  const hide = await leaveDuringLoad('group 5');
  await waitUntilLoaded(list);
  await list.loadNextPage();
  expect(app.chatNamesOf(list)).not.toContain('group 5');

  hide();
  await controls.runAs(
    'ann',
    `mutation { leaveChat(chatId: "${controls.chat('group 25').id}") { success } }`,
  );
  expect(app.chatNamesOf(list)).toContain('group 25');
  await leaveDuringLoad('group 6');
  await vi.waitFor(() => expect(app.chatNamesOf(list)).not.toContain('group 25'));
  expect(app.chatNamesOf(list)).not.toContain('group 6');
});

test('the feed shows each new message once', async () => {
  const chat = controls.chat('street food');
  const app = await startApp('ben');
  const { ChatFeed } = await import('./ChatFeed');
  const feed = app.locate(ChatFeed);
  const texts = () =>
    feed.chats.value.list.items
      .find(({ id }) => id === chat.id)!
      .messages.items.map(({ content }) => content);
  const waitForMessages = () => vi.waitFor(() => expect(texts().slice(0, 2)).toEqual(['two', 'one']));
  controls.planResponse('chatFeedConnection', {});
  // The feed loads again once it is subscribed. That response is outdated when it arrives.
  const secondLoad = controls.planResponse('chatFeedConnection', {
    async change() {
      for (const text of ['one', 'two']) await controls.sendMessage('ann', chat.id, text);
      await waitForMessages();
    },
  });
  const hide = feed.keepUpdated();
  await secondLoad.arrived;
  await feed.loadNextPage();
  await waitForMessages();
  // These two loads, and the next page.
  expect(countRequests('chatFeedConnection')).toBe(3);
  hide();
  await vi.waitFor(() => expect(controls.countSubscribers(chat.id)).toBe(0));
  await controls.sendMessage('ann', chat.id, 'three');
  feed.keepUpdated();
  await vi.waitFor(() => expect(texts().slice(0, 3)).toEqual(['three', 'two', 'one']));
});

test('a direct chat opens by its id only for its members', async () => {
  const app = await startApp('cleo');
  const { loadChat } = await import('../loadChat');
  const { displayableChatFailure } = await import('../displayableChatFailure');
  const { ChatStore } = await import('../ChatStore');
  const { chatName } = await import('../chatName');
  const result = await loadChat(controls.chat('ann', 'ben').id);
  expect('failure' in result && displayableChatFailure(result.failure).message).toBe(
    'you are not a participant in this conversation',
  );
  const { id } = controls.chat('ann', 'cleo');
  expect(await loadChat(id)).toEqual({ value: undefined });
  expect(chatName(app.locate(ChatStore).get(id)!)).toBe('@ann');
  expect(await loadChat('gone')).toHaveProperty('failure.type', 'unknown');
  const memberRequestCount = countRequests('chat.membersConnection');
  const circle = controls.chat('street food').id;
  expect(await loadChat(circle)).toEqual({ value: undefined });
  expect(app.locate(ChatStore).get(circle)).toMatchObject({ chatType: 'CIRCLE' });
  expect(countRequests('chat.membersConnection')).toBe(memberRequestCount);
});

test('a response without some fields of a chat keeps their known values', async () => {
  const app = await startApp('ann');
  const { loadChat } = await import('../loadChat');
  const { ChatStore } = await import('../ChatStore');
  const { PersonalChats } = await import('./PersonalChats');
  const { id } = controls.chat('ann', 'ben', 'cleo');
  await loadChat(id);
  const list = app.locate(PersonalChats);
  list.keepUpdated();
  await waitUntilLoaded(list);
  expect(app.locate(ChatStore).get(id)).toMatchObject({ name: 'weekend plans', myRole: 'DIRECTOR' });
  await loadChat(id);
  expect(app.locate(ChatStore).get(id)!.participants).toHaveLength(3);
});

test('a message received while a long feed reloads stays in it', async () => {
  const membership = { role: 'MEMBER', joinedAt: data.now() } as const;
  for (let i = 0; i < 100; i++) addToCircle(data, addCircle(data, { name: `circle ${i}` }), ben, membership);
  const { id } = controls.chat('street food');
  const app = await startApp('ben');
  const { ChatFeed } = await import('./ChatFeed');
  const feed = app.locate(ChatFeed);
  feed.keepUpdated();
  do await feed.loadNextPage();
  while (feed.chats.value.list.pageInfo.hasNextPage);
  const getLastText = () => feed.findChat(id)!.messages.items[0]!.content;
  controls.planResponse('chatFeedConnection', {});
  const nextPageRequest = controls.planResponse('chatFeedConnection', { hold: true });
  feed.refresh();
  await nextPageRequest.arrived;
  await controls.sendMessage('ann', id, 'wait for me');
  await vi.waitFor(() => expect(getLastText()).toBe('wait for me'));
  nextPageRequest.release();
  await feed.loadNextPage();
  expect(getLastText()).toBe('wait for me');
});

test('a list that is shown when the app returns to the foreground loads messages sent from another device', async () => {
  const app = await startApp('ann');
  const { isAppInForeground } = await import('../../../../core/device/appLifecycle');
  const { PersonalChats } = await import('./PersonalChats');
  const list = app.locate(PersonalChats);
  list.keepUpdated();
  await waitUntilLoaded(list);
  isAppInForeground.publish(false);
  await controls.sendMessage('ann', controls.chat('ann', 'ben').id, 'from my phone');
  isAppInForeground.publish(true);
  const lastMessages = () => list.chats.value.list.items.map(({ messages }) => messages.items[0]?.content);
  await vi.waitFor(() => expect(lastMessages()).toContain('from my phone'));
});
