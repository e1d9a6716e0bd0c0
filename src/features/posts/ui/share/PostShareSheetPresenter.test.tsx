// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addChat } from '../../../../../backend/src/data/chats.ts';
import { addPosts, text } from '../../../../../backend/src/sample/posts.ts';
import { overlays } from '../../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { loadPost } from '../../domain/loadPost';
import { PostStore } from '../../domain/PostStore';
import { PostShareSheetPresenter } from './PostShareSheetPresenter';

const { controls, data } = backend;
const refusal = { refuse: 'FailedPrecondition' } as const;

async function openSheet(shortId: string) {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  addPosts(data, [{ shortId, author: 'ben', minutesAgo: 1, content: text('hello') }]);
  await loadPost(shortId);
  return sheetOf(shortId);
}

const sheetOf = (shortId: string) =>
  new PostShareSheetPresenter(locate(PostStore).get(data.posts.getByShortId(shortId)!.id)!);

test('a post that can’t be sent to a chat shows an error even after the sheet was closed', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const sheet = await openSheet('share00001');
  await sheet.chats.loadNextPage();
  controls.planResponse('sendChatMessage', { refuse: 'FailedPrecondition' });
  const sending = sheet.sendPostToChat(controls.chat('ann', 'ben').id);
  sheet.close();
  await sending;
  expect(overlays.toasts.value).toHaveLength(1);
});

test('a reopened sheet doesn’t repeat requests in flight, and keeps a new message', async () => {
  const sheet = await openSheet('share00003');
  const { id, messages } = controls.chat('ann', 'ben');
  await sheet.chats.loadNextPage();
  sheet.setMessage('for ben');
  const heldRequests = ['sendChatMessage', 'notifyContact'].map((name) =>
    controls.planResponse(name, { hold: true }),
  );
  const send = (from: PostShareSheetPresenter) => [
    from.sendPostToChat(id),
    from.contacts.invite({ id: 'grandma' }),
  ];
  const sending = send(sheet);
  await Promise.all(heldRequests.map(({ arrived }) => arrived));
  sheet.close();
  const reopenedSheet = sheetOf('share00003');
  sending.push(...send(reopenedSheet));
  reopenedSheet.setMessage('for the others');
  for (const { release } of heldRequests) release();
  await Promise.all(sending);
  expect(messages.filter(({ content }) => content === 'for ben')).toHaveLength(1);
  expect(controls.requests.of('notifyContact')).toHaveLength(1);
  expect(sheetOf('share00003').viewModel.message).toBe('for the others');
});

test.each([
  ['first', 'ann'],
  ['second', 'street food'],
])('the message is kept for a retry if the %s of two chats rejects it', async (_, rejectingChat) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const sheet = await openSheet('share00003');
  await sheet.chats.loadNextPage();
  sheet.setMessage('look');
  const isFirst = rejectingChat === 'ann';
  const heldRequest = controls.planResponse('sendChatMessage', { hold: true, ...(isFirst && refusal) });
  const sending = sheet.sendPostToChat(controls.chat('ann', 'ben').id);
  await heldRequest.arrived;
  if (!isFirst) controls.planResponse('sendChatMessage', refusal);
  await sheet.sendPostToChat(controls.chat('street food').id);
  heldRequest.release();
  await sending;
  expect(sheetOf('share00003').viewModel.message).toBe('look');
});

test('each chat is listed once, even if a new message moves it up', async () => {
  const people = ['ann', 'ben'].map((name) => controls.person(name).id);
  for (let i = 0; i < 40; i++) addChat(data, { type: 'GROUP', name: `group ${i}`, people });
  const { chats } = await openSheet('share00002');
  const shown = () => chats.state.value.list.items;
  await chats.loadNextPage();
  await controls.sendMessage('ann', shown().at(-1)!, 'look at this');
  while (chats.state.value.list.pageInfo.hasNextPage) await chats.loadNextPage();
  expect(shown().toSorted()).toEqual([...data.chats.keys()].toSorted());
});
