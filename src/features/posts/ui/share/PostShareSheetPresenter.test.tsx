// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addPosts, text } from '../../../../../backend/src/sample/posts.ts';
import { overlays } from '../../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { loadPost } from '../../domain/loadPost';
import { PostStore } from '../../domain/PostStore';
import { PostShareSheetPresenter } from './PostShareSheetPresenter';

test('a post that a chat refused is told of, though its sheet was closed', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { controls, data } = backend;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  addPosts(data, [{ shortId: 'share00001', author: 'ben', minutesAgo: 1, content: text('hello') }]);
  const { id } = data.posts.ofLink('share00001')!;
  await loadPost(id);
  const sheet = new PostShareSheetPresenter(locate(PostStore).get(id)!);
  await sheet.chats.loadNextPage();
  controls.next('sendChatMessage', { refuse: 'FailedPrecondition' });
  const sending = sheet.sendPostToChat(controls.chat('ann', 'ben').id);
  sheet.close();
  await sending;
  expect(overlays.toasts.value).toHaveLength(1);
});
