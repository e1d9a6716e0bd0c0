// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addPosts, postId, text } from '../../../../backend/src/sample/posts.ts';
import { network } from '../../../core/device/network';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { loadPost } from '../domain/loadPost';
import { PostPagePresenter } from './PostPagePresenter';

const { controls, data } = backend;
const id = postId('seen000001');
addPosts(data, [
  { shortId: 'seen000001', author: 'ben', circle: 'street food', minutesAgo: 1, content: text('hello') },
]);

test.each([
  ['a chat shows', false, 1],
  ['the person comes from', true, 0],
])('the page of a post that %s counts its views', async (_, isSeen, views) => {
  network.publish('online');
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  expect(await loadPost(id)).toEqual({ value: id });
  const before = controls.requests.of('viewPost').length;
  const presenter = new PostPagePresenter(id, isSeen);
  await presenter.load();
  // However often it is read.
  await presenter.load();
  await vi.waitFor(() => expect(controls.requests.of('viewPost').length - before).toBe(views));
});
