// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addSampleComments } from '../../../../backend/src/sample/comments.ts';
import { addPosts, text } from '../../../../backend/src/sample/posts.ts';
import { overlays } from '../../../core/overlays/overlays';
import { delay } from '../../../core/delay';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { loadPost } from '../../posts/domain/loadPost';
import { CommentStore } from '../domain/CommentStore';
import { ThreadPresenter } from './ThreadPresenter';

const { controls, data } = backend;

/**
 * Another moderator pins the first comment, then the user pins the second. `sendResponse` completes the check for pins.
 */
async function pinSecond(shortId: string) {
  addPosts(data, [{ shortId, author: 'ben', circle: 'street food', minutesAgo: 1, content: text('hello') }]);
  const post = data.posts.getByShortId(shortId)!;
  addSampleComments(
    data,
    post,
    ['first', 'second'].map((words) => ({ author: 'ben', text: words })),
  );
  const [first, second] = post.comments.map(({ id }) => id);
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await loadPost(post.id);
  const presenter = new ThreadPresenter(post.id);
  await presenter.loadMore();

  post.pinnedCommentId = first!;
  const pinnedRequest = controls.planResponse('getPinnedComments', { hold: true });
  presenter.showOptions(locate(CommentStore).get(second!)!);
  const [options] = overlays.sheets.value;
  (options!.content as { props: { onPin: () => void } }).props.onPin();
  options!.onRemoved();
  await pinnedRequest.arrived;
  return { post, first, presenter, sendResponse: pinnedRequest.release };
}

test('pinning asks before it replaces a comment that another moderator has just pinned', async () => {
  const { post, first, sendResponse } = await pinSecond('talk000001');
  sendResponse();
  const question = { content: { props: { children: { props: { comment: { id: first } } } } } };
  await vi.waitFor(() => expect(overlays.sheets.value).toMatchObject([question]));
  expect(post.pinnedCommentId).toBe(first);
  overlays.sheets.value[0]!.onRemoved();
});

test('pinning shows no question if the page was closed before the response arrived', async () => {
  const { presenter, sendResponse } = await pinSecond('talk000002');
  presenter.close();
  sendResponse();
  await delay(200);
  expect(overlays.sheets.value).toEqual([]);
});
