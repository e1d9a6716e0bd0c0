// @vitest-environment jsdom
import { backend, createDraft, openChatInBothApps, startApp } from '../../../../../tools/testChatApps';
import { expect, test, vi } from 'vitest';
import { delay } from '../../../../core/delay';
import { postId } from '../../../../../backend/src/sample/posts.ts';
import type { PickedAttachment } from '../chatMessage';

const { controls, data } = backend;
const countRequests = (name: string) => controls.requests.of(name).length;
const direct = controls.chat('ann', 'ben');

const picture = (changes: Partial<PickedAttachment['file']> = {}): PickedAttachment => {
  const source = new Blob([Uint8Array.from([0x89, 0x50, 0x4e, 0x47, 13, 10, 26, 10])], { type: 'image/png' });
  const file = { name: 'a.png', type: 'image/png', source, size: source.size, ...changes };
  return { id: '', filename: 'a.png', url: 'blob:a', thumbUrl: '', size: file.size, fileType: 'image', file };
};

test('reloading after a lost connection replaces only the rows that changed', async () => {
  const { ben } = await openChatInBothApps();
  const rowsBefore = ben.rows();
  controls.cutWebsockets({ stayDown: true });
  await controls.sendMessage('ben', direct.id, 'from my other phone');
  controls.restoreWebsockets();
  await vi.waitFor(() => expect(ben.texts(1)).toEqual(['from my other phone']), { timeout: 20_000 });
  expect(ben.rows().filter((row) => !rowsBefore.includes(row))).toHaveLength(
    rowsBefore.at(-1)!.isMine ? 2 : 1,
  );
});

test.each(['before', 'after'])('messages arrive if the connection fails %s a chat opens', async (time) => {
  const text = `it went down ${time}`;
  if (time === 'before') controls.cutWebsockets({ stayDown: true });
  const ben = await (await startApp('ben')).openChat(direct.id, { hasLiveEvents: time === 'after' });
  // Let the page's own requests finish: they would return the message too.
  await delay(500);
  controls.cutWebsockets({ stayDown: true });
  await controls.sendMessage('ann', direct.id, text);
  await vi.waitFor(() => expect(ben.texts(1)).toEqual([text]), { timeout: 10_000 });
});

test('after reconnecting, messages sent, changed or deleted in between are up to date', async () => {
  const { ann, ben } = await openChatInBothApps();
  await ben.loadAllMessages();
  const link = `${backend.url}/c/${encodeURIComponent('street food')}`;
  controls.cutWebsockets({ stayDown: true });
  const likedMessage = direct.messages[0]!;
  await controls.runAs(
    'ann',
    `mutation($id: ID!) { reactToMessage(messageId: $id, reaction: "🔥") { count } }`,
    {
      id: likedMessage.id,
    },
  );
  for (let i = 0; i < 60; i++) await ann.messages.send(createDraft(i === 30 ? link : `meanwhile ${i}`));
  for (const position of [2, 40, 63]) {
    const { id, authorId } = direct.messages.at(-position)!;
    const author = data.people.get(authorId)!.username;
    await controls.runAs(author, 'mutation($id: ID!) { deleteMessage(messageId: $id) { success } }', { id });
  }
  // One failed request for each app.
  controls.planResponse('chat.messagesConnection', { status: 502, times: 2 });
  controls.restoreWebsockets();
  const storedIds = direct.messages.map(({ id }) => id);
  await vi.waitFor(() => expect(ben.rows().map(({ message }) => message.id)).toEqual(storedIds), {
    timeout: 20_000,
  });
  expect(ben.row(link).message.embeds).toMatchObject([{ status: 'SUCCESS' }]);
  const reaction = { reaction: '🔥', hasReacted: false, count: 1 };
  await vi.waitFor(() => expect(ben.rows()[0]!.message.reactions.at(-1)).toEqual(reaction));
});

test('older messages stay loaded when a live message arrives before the missed ones', async () => {
  const ben = await (await startApp('ben')).openChat(direct.id);
  await ben.loadAllMessages();
  const firstKey = ben.rows()[0]!.key;
  controls.cutWebsockets({ stayDown: true });
  for (let i = 0; i < 12; i++) await controls.sendMessage('ann', direct.id, `missed ${i}`);
  await vi.waitUntil(() => controls.countSubscribers(direct.id) === 0, { timeout: 5000 });
  const pageRequest = controls.planResponse('chat.messagesConnection', { hold: true, times: Infinity });
  controls.restoreWebsockets();
  await pageRequest.arrived;
  // A message sent before Ben's app is subscribed again would arrive only with the page.
  await vi.waitUntil(() => controls.countSubscribers(direct.id) > 0, { timeout: 5000 });
  await controls.sendMessage('ann', direct.id, 'live');
  await vi.waitFor(() => expect(ben.texts(1)).toEqual(['live']), { timeout: 5000 });
  const firstKeys: string[] = [];
  ben.messages.state.subscribe(({ rows }) => firstKeys.push(rows[0]!.key));
  pageRequest.cancel();
  await vi.waitFor(() => expect(ben.texts(3)).toEqual(['missed 10', 'missed 11', 'live']), {
    timeout: 5000,
  });
  expect(new Set(firstKeys)).toEqual(new Set([firstKey]));
});

test('a chat that opens while others write shows all messages in order', async () => {
  const ben = await startApp('ben');
  const { OpenedChats } = await import('./OpenedChats');
  const pageRequest = controls.planResponse('chat.messagesConnection', { hold: true, times: Infinity });
  const opening = ben.openChat(direct.id);
  await pageRequest.arrived;
  await vi.waitUntil(() => controls.countSubscribers(direct.id) > 0, { timeout: 5000 });
  const messages = ben.locate(OpenedChats).messagesOf(direct.id);
  const sentTexts = Array.from({ length: 25 }, (_, i) => `while you come in ${i}`);
  for (const text of sentTexts) await controls.sendMessage('ann', direct.id, text);
  await vi.waitFor(() => expect(messages.state.value.rows.length).toBeGreaterThanOrEqual(25));
  // In the app, an empty list requests older messages by itself.
  const older = messages.loadOlder();
  pageRequest.cancel();
  const { texts, loadAllMessages } = await opening;
  await older;
  await loadAllMessages();
  expect(texts(25)).toEqual(sentTexts);
});

test('a refused message reports the reason and stays, and two taps resend it once', async () => {
  const { ann, ben } = await openChatInBothApps();
  controls.planResponse('sendChatMessage', { refuse: 'PermissionDenied' });
  expect(await ann.messages.send(createDraft('may I?'))).toHaveProperty('failure.type', 'permissionDenied');
  await ann.messages.send(createDraft('later'));
  expect(ann.texts(2)).toEqual(['later', '(may I?)']);

  const { key } = ann.row('may I?');
  const sentBefore = countRequests('sendChatMessage');
  await Promise.all([ann.messages.resend(ann.row('may I?')), ann.messages.resend(ann.row('may I?'))]);
  expect(countRequests('sendChatMessage') - sentBefore).toBe(1);
  await vi.waitFor(() => expect(ben.texts(2)).toEqual(['later', 'may I?']));
  expect(ann.row('may I?')).toMatchObject({ key, message: { id: direct.messages.at(-1)!.id } });

  controls.planResponse('sendChatMessage', { refuse: 'FailedPrecondition' });
  await ann.messages.send(createDraft('never mind'));
  const deletedBefore = countRequests('deleteMessage');
  await ann.messages.delete(ann.row('never mind'));
  expect([ann.texts(1), countRequests('deleteMessage') - deletedBefore]).toEqual([['may I?'], 0]);
});

test('a refused shared post leaves no row, and retrying after a lost response causes no duplicate', async () => {
  const { ann } = await openChatInBothApps();
  const sharedPost = createDraft('look at this', { postId: postId('photo00001') });
  const rowCountBefore = ann.rows().length;
  controls.planResponse('sendChatMessage', { refuse: 'FailedPrecondition' });
  expect(await ann.messages.share(sharedPost)).toHaveProperty('failure');
  expect(ann.rows()).toHaveLength(rowCountBefore);

  controls.cutWebsockets({ stayDown: true });
  controls.planResponse('sendChatMessage', { loseResponse: true });
  // Both apps poll every few seconds while the connection is down.
  const reloads = controls.planResponse('chat.messagesConnection', { refuse: 'Internal', times: Infinity });
  expect(await ann.messages.share(sharedPost)).toHaveProperty('failure');
  reloads.cancel();
  expect(await ann.messages.share(sharedPost)).toHaveProperty('value');
  expect(direct.messages.filter(({ component }) => component?.type === 'POST')).toHaveLength(1);
  expect(ann.rows().at(-1)!.message.component).toEqual({ type: 'POST', postId: postId('photo00001') });
});

test('a message whose response is lost never shows as "not sent" and is stored once', async () => {
  const { ann } = await openChatInBothApps();
  const statuses = new Set<string>();
  ann.messages.state.subscribe(({ rows }) => statuses.add(rows.at(-1)!.message.status));
  controls.cutWebsockets({ stayDown: true });
  controls.planResponse('sendChatMessage', { loseResponse: true });
  expect(await ann.messages.send(createDraft('are you there?'))).toEqual({ value: undefined });
  controls.restoreWebsockets();
  expect(statuses).not.toContain('notSent');
  expect(direct.messages.filter(({ content }) => content === 'are you there?')).toHaveLength(1);
});

test('resending after a lost response first checks whether the message was stored', async () => {
  const { ann } = await openChatInBothApps();
  const countStored = () => direct.messages.filter(({ content }) => content === 'did you get it?').length;
  controls.cutWebsockets({ stayDown: true });
  controls.planResponse('sendChatMessage', { loseResponse: true });
  const reloads = controls.planResponse('chat.messagesConnection', { refuse: 'Internal', times: Infinity });
  expect(await ann.messages.send(createDraft('did you get it?'))).toHaveProperty('failure');
  expect(ann.texts(1)).toEqual(['(did you get it?)']);
  expect(await ann.messages.resend(ann.row('did you get it?'))).toHaveProperty('failure');
  expect([ann.texts(1), countStored()]).toEqual([['(did you get it?)'], 1]);
  reloads.cancel();
  expect(await ann.messages.resend(ann.row('did you get it?'))).toEqual({ value: undefined });
  expect([ann.texts(1), countStored()]).toEqual([['did you get it?'], 1]);
});

test('after an app restart, an unsent message isn’t mistaken for a stored one with the same text', async () => {
  const ann = await (await startApp('ann')).openChat(direct.id);
  controls.planResponse('sendChatMessage', { status: 502 });
  await ann.messages.send(createDraft('ok'));
  await ann.messages.send(createDraft('ok'));
  expect(ann.texts(2)).toEqual(['ok', '(ok)']);
  const restarted = await (await startApp('ann')).openChat(direct.id);
  expect(restarted.texts(2)).toEqual(['ok', '(ok)']);
  await restarted.messages.delete(restarted.rows().at(-1)!);
});

test('a reaction or deletion whose response is lost succeeds and isn’t repeated', async () => {
  const { ann, ben } = await openChatInBothApps();
  await ann.messages.send(createDraft('lost and found'));
  await vi.waitFor(() => expect(ben.row('lost and found')).toBeDefined());
  const react = (emoji: string) => ben.messages.react(ben.row('lost and found'), emoji);
  const getReactions = () => direct.messages.at(-1)!.reactions;
  controls.planResponse('reactToMessage', { loseResponse: true });
  expect(await react('❤️')).toEqual({ value: undefined });
  // The check fails as well, so the next tap has to repeat it.
  controls.planResponse('unreactToMessage', { loseResponse: true });
  const reloads = controls.planResponse('chat.messagesConnection', { refuse: 'Internal' });
  expect(await react('❤️')).toHaveProperty('failure');
  await reloads.arrived;
  expect(await react('👍')).toEqual({ value: undefined });
  expect([...getReactions().keys()]).toEqual(['👍']);

  controls.planResponse('deleteMessage', { loseResponse: true });
  expect(await ann.messages.delete(ann.row('lost and found'))).toEqual({ value: undefined });
  expect(ann.row('lost and found')).toBeUndefined();
});

test('a text doesn’t wait for an earlier upload, and a failed upload shows as not sent', async () => {
  const { ann } = await openChatInBothApps();
  const upload = controls.planResponse('uploadAttachment', { hold: true });
  const withPicture = ann.messages.send(createDraft('look', { attachments: [picture(), picture()] }));
  await upload.arrived;
  await ann.messages.send(createDraft('wait for it'));
  expect(ann.texts(2)).toEqual(['wait for it', 'look']);
  upload.release();
  expect(await withPicture).toEqual({ value: undefined });
  expect(direct.messages.slice(-2).map(({ content }) => content)).toEqual(['wait for it', 'look']);
  expect(ann.row('look').message.attachments).toHaveLength(2);

  const tooBigPicture = picture({ size: 30 * 1024 * 1024 + 1 });
  const failed = await ann.messages.send(createDraft('huge', { attachments: [tooBigPicture] }));
  expect(failed).toHaveProperty('failure.name', 'UploadAttachmentFailure');
  expect(ann.texts(1)).toEqual(['(huge)']);
});

test('each user has one reaction per message: another replaces it, the same one removes it', async () => {
  const { ann, ben } = await openChatInBothApps();
  await ann.messages.send(createDraft('like me'));
  await vi.waitFor(() => expect(ben.row('like me')).toBeDefined());
  const reactions = ({ row }: typeof ann) =>
    row('like me').message.reactions.map(
      (reaction) => `${reaction.reaction}${reaction.count}${reaction.hasReacted ? ' mine' : ''}`,
    );
  const expectReactions = (seenByBen: string[], seenByAnn: string[]) =>
    vi.waitFor(() => expect([reactions(ben), reactions(ann)]).toEqual([seenByBen, seenByAnn]));

  const reacting = ben.messages.react(ben.row('like me'), '❤️');
  expect(reactions(ben)).toEqual(['❤️1 mine']);
  await reacting;
  await expectReactions(['❤️1 mine'], ['❤️1']);
  await ann.messages.react(ann.row('like me'), '❤️');
  await expectReactions(['❤️2 mine'], ['❤️2 mine']);
  // Quick taps: the last one counts.
  await Promise.all(['👍', '🔥', '👍'].map((emoji) => ben.messages.react(ben.row('like me'), emoji)));
  await expectReactions(['❤️1', '👍1 mine'], ['❤️1 mine', '👍1']);
  controls.planResponse('unreactToMessage', { refuse: 'Internal' });
  expect(await ben.messages.react(ben.row('like me'), '👍')).toHaveProperty('failure');
  await expectReactions(['❤️1', '👍1 mine'], ['❤️1 mine', '👍1']);
  await ben.messages.react(ben.row('like me'), '👍');
  await expectReactions(['❤️1'], ['❤️1 mine']);
});

test('a closed chat continues sending and keeps its draft', async () => {
  const app = await startApp('ann');
  const ann = await app.openChat(direct.id);
  const sendRequest = controls.planResponse('sendChatMessage', { hold: true });
  const sending = ann.messages.send(createDraft('on its way'));
  ann.messages.draft.publish(createDraft('half a'));
  await sendRequest.arrived;
  ann.close();
  await vi.waitUntil(() => controls.countSubscribers(direct.id) === 0);
  const reopened = await app.openChat(direct.id);
  expect(reopened.texts(1)).toEqual(['on its way']);
  expect(reopened.messages.draft.value.text).toBe('half a');
  sendRequest.release();
  await sending;
  expect(reopened.texts().filter((text) => text === 'on its way')).toHaveLength(1);
  expect(reopened.row('on its way').message.id).not.toBe('');
});

test('drafts, unsent messages and their files survive a restart, but not signing out', async () => {
  const restart = async () => (await startApp('ann')).openChat(direct.id);
  const ann = await restart();
  const [quotedRow] = ann.rows();
  controls.planResponse('sendChatMessage', { refuse: 'Internal', times: 2 });
  await ann.messages.send(createDraft('refused', { repliedTo: quotedRow!.message }));
  await ann.messages.send(createDraft('with a picture', { attachments: [picture()] }));
  await ann.messages.send(createDraft('', { attachments: [picture({ size: 30 * 1024 * 1024 + 1 })] }));
  ann.messages.draft.publish(
    createDraft('half a', { attachments: [picture()], repliedTo: quotedRow!.message }),
  );
  // The back end stores this one, but the app is closed before the response arrives.
  const sendRequest = controls.planResponse('sendChatMessage', { hold: true });
  void ann.messages.send(createDraft('stored'));
  await sendRequest.arrived;
  await controls.sendMessage('ann', direct.id, 'stored');

  const restarted = await restart();
  await vi.waitFor(() =>
    expect(restarted.texts(4)).toEqual(['stored', '(refused)', '(with a picture)', '()']),
  );
  const { text, attachments, repliedTo } = restarted.messages.draft.value;
  expect([text, attachments.length, repliedTo?.id]).toEqual(['half a', 1, quotedRow!.message.id]);
  await restarted.messages.resend(restarted.row('refused'));
  expect(restarted.row('refused').message.replyContent?.id).toBe(quotedRow!.message.id);

  await restarted.messages.resend(restarted.row('with a picture'));
  expect(restarted.row('with a picture').message).toMatchObject({ id: /./, attachments: [{ id: /./ }] });

  const app = await startApp('ann');
  const { DraftTexts } = await import('../../../../core/session/DraftTexts');
  const restartedAgain = await app.openChat(direct.id);
  expect(restartedAgain.texts(2)).toEqual(['with a picture', '()']);
  app.locate(DraftTexts).forget();
  restartedAgain.messages.draft.publish(createDraft('too late'));
  const afterSignOut = await restart();
  expect([afterSignOut.texts(1), afterSignOut.messages.draft.value.text]).toEqual([['with a picture'], '']);
});

test('the chat in front is marked as read and gets no badge; a chat behind another page gets one', async () => {
  const app = await startApp('ben');
  const getReadMark = () => direct.participants.get(controls.person('ben').id)!.readUpTo;
  for (const text of ['one', 'two', 'three']) await controls.sendMessage('ann', direct.id, text);
  await app.startUnreadSync();
  await vi.waitFor(() => expect(app.unreadChatIds()).toContain(direct.id));

  const ben = await app.openChat(direct.id);
  const badges: string[][] = [];
  const hide = ben.messages.markReadWhileInFront();
  const { UnreadChatsStore } = await import('../unread/UnreadChatsStore');
  app.locate(UnreadChatsStore).subscribe((chats) => badges.push(chats.map(({ chatId }) => chatId)));
  await vi.waitFor(() => expect(getReadMark()).toBe(direct.lastMessageNumber));
  await controls.sendMessage('ann', direct.id, 'four');
  await vi.waitFor(() => expect(getReadMark()).toBe(direct.lastMessageNumber));
  expect(badges.flat()).not.toContain(direct.id);
  // After a failed reload, live messages are still marked as read.
  const reload = controls.planResponse('chat.messagesConnection', { refuse: 'Internal' });
  const { isAppInForeground } = await import('../../../../core/device/appLifecycle');
  for (const isInFront of [false, true]) isAppInForeground.publish(isInFront);
  await reload.arrived;
  await controls.sendMessage('ann', direct.id, 'and a half');
  await vi.waitFor(() => expect(getReadMark()).toBe(direct.lastMessageNumber), { timeout: 10_000 });

  // A failed read mark is sent again, also if the user has left the page.
  const readMarkRequest = controls.planResponse('markMessageAsRead', { status: 502 });
  await controls.sendMessage('ann', direct.id, 'nearly five');
  await readMarkRequest.arrived;
  hide();
  await vi.waitFor(() => expect(getReadMark()).toBe(direct.lastMessageNumber), { timeout: 5000 });

  await controls.sendMessage('ann', direct.id, 'five');
  await vi.waitFor(() => expect(app.unreadChatIds()).toContain(direct.id));
  ben.messages.markReadWhileInFront();
  expect(app.unreadChatIds()).not.toContain(direct.id);
  await vi.waitFor(() => expect(getReadMark()).toBe(direct.lastMessageNumber));
});

test('live messages don’t overwrite the user’s own membership, and malformed ones are skipped', async () => {
  const app = await startApp('ben');
  const ben = await app.openChat(direct.id);
  const { CircleStore } = await import('../../../circles/domain/CircleStore');
  const { id, members } = controls.circle('vinyl sundays');
  expect(members.has(controls.person('ben').id)).toBe(true);
  const getCircle = () => app.locate(CircleStore).get(id);
  const publish = (event: string, payload?: object) => controls.publish(direct.id, { event, payload });
  const createInvitation = (messageId: string) => ({
    id: messageId,
    type: 'COMPONENT',
    component: { type: 'CIRCLE_INVITE', payload: { circleId: id, circle: { id, iJoined: false } } },
  });
  publish(' MESSAGE.NEW', createInvitation('first'));
  await vi.waitFor(() => expect(getCircle()).toMatchObject({ iJoined: true }));
  publish('message.deleted');
  publish('message.new', { content: 'without an id' });
  publish('message.new', createInvitation('second'));
  await vi.waitFor(() => expect(ben.rows().at(-1)!.message.id).toBe('second'));
  expect(getCircle()).toMatchObject({ iJoined: true, name: 'vinyl sundays' });

  // A shared post counts as missing only after its request has failed.
  const { MissingPosts } = await import('../MissingPosts');
  const postRequest = controls.planResponse('getPost', { hold: true });
  const component = { type: 'POST', payload: { postId: 'gone' } };
  publish('message.new', { id: 'third', type: 'COMPONENT', component });
  await postRequest.arrived;
  expect(app.locate(MissingPosts).value).toEqual([]);
  postRequest.release();
  await vi.waitFor(() => expect(app.locate(MissingPosts).value).toEqual(['gone']));
});

test('all kinds of messages are loaded, also one whose shared post was deleted', async () => {
  const app = await startApp('ann');
  const chat = await app.openChat(controls.chat('ann', 'ben', 'cleo').id);
  await chat.loadAllMessages();
  const { PostStore } = await import('../../../posts/domain/PostStore');
  const messages = chat.rows().map(({ message }) => message);
  const components = messages.flatMap(({ component }) => component ?? []);
  expect(new Set(components.map(({ type }) => type))).toEqual(
    new Set(['CIRCLE_INVITE', 'GLITTER_BOMB', 'POST']),
  );
  const posts = components.flatMap((component) =>
    component.type === 'POST' ? [app.locate(PostStore).get(component.postId)] : [],
  );
  expect([posts.length, posts.filter(Boolean).length]).toEqual([2, 1]);
  const { MissingPosts } = await import('../MissingPosts');
  expect(app.locate(MissingPosts).value).toHaveLength(1);
  expect(messages.map(({ attachments }) => attachments.length)).toEqual(expect.arrayContaining([1, 2, 8]));
  expect(messages.some(({ replyContent }) => replyContent)).toBe(true);
  expect(messages).toHaveLength(controls.chat('ann', 'ben', 'cleo').messages.length);
});

test('a send error in a closed chat quotes the message, and the chat lists still mark the unsent message after a restart', async () => {
  const app = await startApp('ann');
  const other = controls.chat('ann', 'cleo').id;
  const { messages } = await app.openChat(direct.id);
  const { displayableSendFailure } = await import('../displayableChatFailure');
  const hide = messages.markReadWhileInFront();
  controls.planResponse('sendChatMessage', { refuse: 'Internal' });
  const result = await messages.send(createDraft('see you at eight'));
  const getShownError = () =>
    'failure' in result && displayableSendFailure(result.failure, direct.id, createDraft('see you at eight'));
  expect(getShownError()).toMatchObject({ message: 'Something went wrong, please try again' });
  hide();
  expect(getShownError()).toMatchObject({ message: expect.stringContaining('@ben: “see you at eight”') });
  expect(app.locate((await import('./OpenedChats')).OpenedChats).idsWithUnsentMessages.value).toEqual([
    direct.id,
  ]);

  // The back end stores this one, but the app is closed before the response arrives.
  const sendRequest = controls.planResponse('sendChatMessage', { hold: true });
  void (await app.openChat(other)).messages.send(createDraft('stored'));
  await sendRequest.arrived;
  await controls.sendMessage('ann', other, 'stored');
  const restartedApp = await startApp('ann');
  const { loadChat } = await import('../loadChat');
  const openedChats = restartedApp.locate((await import('./OpenedChats')).OpenedChats);
  for (const chatId of [other, direct.id]) {
    await loadChat(chatId);
    openedChats.restoreUnsentMark(chatId);
    await openedChats.messagesOf(chatId).waitForFirstLoad();
  }
  await vi.waitFor(() => expect(openedChats.idsWithUnsentMessages.value).toEqual([direct.id]));
  await openedChats.messagesOf(direct.id).resend(openedChats.messagesOf(direct.id).state.value.rows.at(-1)!);
  expect(openedChats.idsWithUnsentMessages.value).toEqual([]);
});
