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
  ['opened from a chat counts one view', false, 1],
  ['opened from the post itself counts no view', true, 0],
])('a post page %s', async (_, isViewCounted, views) => {
  network.publish('online');
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  expect(await loadPost(id)).toEqual({ value: id });
  const before = controls.requests.of('viewPost').length;
  const presenter = new PostPagePresenter(id, isViewCounted);
  await presenter.load();
  // Loading it again counts no second view.
  await presenter.load();
  await vi.waitFor(() => expect(controls.requests.of('viewPost').length - before).toBe(views));
});
