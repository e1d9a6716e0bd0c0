// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { addSampleComments, type SampleComment } from '../../../../backend/src/sample/comments.ts';
import { addPosts, postId, text } from '../../../../backend/src/sample/posts.ts';
import { createBreakfastComments } from '../../../../backend/src/features/comments/sample/breakfastThread.ts';
import { network } from '../../../core/device/network';
import { delay } from '../../../core/delay';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { CommentDraft } from './CommentDraft';
import { CommentStore } from './CommentStore';
import { CommentThread } from './CommentThread';

const { controls, data } = backend;

let postCount = 0;
/** Creates a post with these comments, and loads its thread. */
async function createThread(comments: SampleComment[]) {
  const shortId = `talk${String((postCount += 1)).padStart(6, '0')}`;
  addPosts(data, [{ shortId, author: 'ben', circle: 'street food', minutesAgo: 60, content: text('hello') }]);
  const post = data.posts.getByShortId(shortId)!;
  addSampleComments(data, post, comments);
  const thread = new CommentThread(postId(shortId));
  thread.open();
  await thread.loadMore();
  return { thread, post };
}

const author = 'ben';
const textOf = (id: string) => locate(CommentStore).get(id)!.text;
/** The visible rows, indented by one space per level. "+6" is a button for six hidden replies. */
const getShownRows = ({ rows }: CommentThread) =>
  rows.value.list.items.map(
    ({ commentId, level, hiddenReplies }) =>
      ' '.repeat(level) + (hiddenReplies ? `+${hiddenReplies.count}` : textOf(commentId)),
  );

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  network.publish('online');
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
});

test('loads 500 comments page by page, without duplicates', async () => {
  const { thread } = await createThread(createBreakfastComments(['ann', 'ben']));
  while (thread.rows.value.list.pageInfo.hasNextPage) await thread.loadMore();
  const ids = thread.rows.value.list.items.map(({ commentId }) => commentId);
  expect([ids.length, new Set(ids).size]).toEqual([500, 500]);
  expect(controls.requests.of('getComments').length).toBeLessThan(20);
});

test('replies missing from the first response can be loaded', async () => {
  const replies = Array.from({ length: 45 }, (_, i) => ({ author, text: `reply ${i}`, replyTo: 0 }));
  const { thread } = await createThread([
    { author, text: 'question' },
    ...replies,
    { author, text: 'deeper', replyTo: 45 },
  ]);
  expect(getShownRows(thread).slice(39)).toEqual([' reply 38', ' reply 39', ' +6']);
  const id = thread.rows.value.list.items[0]!.commentId;
  await Promise.all([thread.showHiddenReplies(id), thread.showHiddenReplies(id)]);
  expect(getShownRows(thread).slice(40)).toEqual(
    [39, 40, 41, 42, 43, 44].map((i) => ` reply ${i}`).concat('  deeper'),
  );
});

test('a new comment is shown first, is counted once, and does not appear again when its page loads', async () => {
  const { thread, post } = await createThread(
    Array.from({ length: 21 }, (_, i) => ({ author, text: `${i}` })),
  );
  // A second thread, as when the post's page covers a card with the same comments.
  new CommentThread(post.id).open();
  const writeComment = async (commentText: string, parentId = '') => {
    const draft = new CommentDraft(post.id, parentId);
    draft.write(commentText);
    expect(await draft.send()).toEqual({ value: undefined });
  };
  await writeComment('mine');
  await writeComment('answer', post.comments[0]!.id);
  thread.toggleReplies(locate(CommentStore).get(post.comments[0]!.id)!.id);
  expect(getShownRows(thread).slice(0, 4)).toEqual(['mine', '0', ' +1', '1']);
  await thread.loadMore();
  expect(getShownRows(thread).slice(-2)).toEqual(['19', '20']);
  expect(locate(CommentStore).newComment.value).toMatchObject({ postId: post.id });
});

test('a refresh clears the comments, and restores them if it fails', async () => {
  const { thread } = await createThread([{ author, text: 'here' }]);
  const heldRequest = controls.planResponse('getComments', { hold: true, refuse: 'Internal' });
  const refresh = thread.refresh();
  expect(thread.rows.value.list.items).toEqual([]);
  const automaticLoad = thread.loadMore();
  heldRequest.release();
  expect(await refresh).toHaveProperty('failure');
  expect(await automaticLoad).not.toHaveProperty('failure');
  expect(getShownRows(thread)).toEqual(['here']);
});

test('reloading removes a comment that the back end now hides, even if the thread was opened at it', async () => {
  const { post } = await createThread(
    ['spam', 'first', 'last'].map((commentText) => ({ author, text: commentText })),
  );
  const { id } = post.comments[0]!;
  const thread = new CommentThread(post.id, { id, parentId: '' });
  await thread.loadMore();
  expect(getShownRows(thread)).toEqual(['spam', 'first', 'last']);
  post.comments.shift();
  await thread.reloadAfterReport(id);
  expect(getShownRows(thread)).toEqual(['first', 'last']);
});

test('a thread opened at a reply shows only this reply and its parent, until the other replies are loaded', async () => {
  const replies = ['yes', 'no', 'maybe'].map((commentText) => ({ author, text: commentText, replyTo: 0 }));
  const comments = [
    { author, text: 'question', isPinned: true },
    ...replies,
    { author, text: 'why?', replyTo: 2 },
    { author, text: 'hm' },
  ];
  const { post } = await createThread(comments);
  const [question] = post.comments;
  const thread = new CommentThread(post.id, { id: question!.replies[1]!.id, parentId: question!.id });
  await thread.loadMore();
  expect(getShownRows(thread)).toEqual(['question', ' no', '  why?', ' +2']);
  expect(thread.pinnedId).toBe(question!.id);
  expect(textOf(thread.scrollTarget.value)).toBe('no');
  await thread.showHiddenReplies(question!.id);
  expect(getShownRows(thread)).toEqual(['question', ' no', '  why?', ' yes', ' maybe']);
});

test('a refused pin keeps the old comment on top, and the later of two quick pins wins', async () => {
  const { thread, post } = await createThread([
    { author, text: 'first', isPinned: true },
    ...['second', 'third'].map((commentText) => ({ author, text: commentText })),
  ]);
  const [first, second, third] = post.comments.map(({ id }) => id);
  controls.planResponse('pinComment', { refuse: 'PermissionDenied' });
  expect(await thread.pin(second!)).toHaveProperty('failure');
  expect([thread.pinnedId, post.pinnedCommentId]).toEqual([first, first]);

  await Promise.all([thread.pin(second!), thread.pin(third!)]);
  expect([thread.pinnedId, post.pinnedCommentId]).toEqual([third, third]);
  // Some back ends keep the previous comment pinned until it is unpinned.
  const unpinnedIds = controls.requests.of('unpinComment').map(({ variables }) => variables['commentId']);
  expect(unpinnedIds).toEqual([first, first, second]);

  controls.planResponse('unpinComment', { change: () => delay(50) });
  await Promise.all([thread.unpin(third!), thread.pin(first!)]);
  expect([thread.pinnedId, post.pinnedCommentId]).toEqual([first, first]);
});

test('loading the pinned comments keeps a newer pin and the loaded replies', async () => {
  const replies = Array.from({ length: 45 }, (_, i) => ({ author, text: `reply ${i}`, replyTo: 0 }));
  const { thread, post } = await createThread([
    { author, text: 'first', isPinned: true },
    ...replies,
    ...['second', 'third'].map((commentText) => ({ author, text: commentText })),
  ]);
  const [first, second, third] = post.comments.filter(({ parentId }) => !parentId).map(({ id }) => id);
  await thread.showHiddenReplies(first!);
  const rowCountBefore = getShownRows(thread).length;
  await thread.refreshPinned();
  expect(getShownRows(thread)).toHaveLength(rowCountBefore);

  const responseDelay = Promise.withResolvers<void>();
  const pinnedRequest = controls.planResponse('getPinnedComments', { change: () => responseDelay.promise });
  const refreshing = thread.reloadAfterReport(third!);
  await pinnedRequest.arrived;
  // Enough time for the back end to read the pinned comments before the new pin.
  await delay(50);
  await thread.pin(second!);
  responseDelay.resolve();
  await refreshing;
  expect(thread.pinnedId).toBe(second);
});
