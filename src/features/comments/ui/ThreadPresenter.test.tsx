// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addThread } from '../../../../backend/src/sample/comments.ts';
import { addPosts, text } from '../../../../backend/src/sample/posts.ts';
import { overlays } from '../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { loadPost } from '../../posts/domain/loadPost';
import { CommentStore } from '../domain/CommentStore';
import { ThreadPresenter } from './ThreadPresenter';

test('whoever pins a comment is asked also about one that another moderator has pinned meanwhile', async () => {
  const { controls, data } = backend;
  const shortId = 'talk000001';
  addPosts(data, [{ shortId, author: 'ben', circle: 'street food', minutesAgo: 1, content: text('hello') }]);
  const post = data.posts.ofLink(shortId)!;
  addThread(
    data,
    post,
    ['first', 'second'].map((words) => ({ by: 'ben', text: words })),
  );
  const [first, second] = post.comments.map(({ id }) => id);
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await loadPost(post.id);
  const presenter = new ThreadPresenter(post.id);
  await presenter.loadMore();

  post.pinnedCommentId = first!;
  presenter.showOptions(locate(CommentStore).get(second!)!);
  const [options] = overlays.sheets.value;
  (options!.content as { props: { onPin: () => void } }).props.onPin();
  options!.removed();
  const question = { content: { props: { children: { props: { comment: { id: first } } } } } };
  await vi.waitFor(() => expect(overlays.sheets.value).toMatchObject([question]));
  expect(post.pinnedCommentId).toBe(first);
});
