// @vitest-environment jsdom
import { backend } from '../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { findParticipant } from '../../backend/src/data/chats.ts';
import { addPost } from '../../backend/src/data/posts.ts';
import { circleGroups } from '../../backend/src/features/circles/circleGroups.ts';
import { addRole } from '../../backend/src/features/circles/sample/townRoles.ts';
import { addCollection, collectionsOf } from '../../backend/src/features/collections/collections.ts';
import { addPod } from '../../backend/src/features/pods/pods.ts';
import { addSampleComments } from '../../backend/src/sample/comments.ts';
import { addPosts, postId, text } from '../../backend/src/sample/posts.ts';
import { AnalyticsClient } from '../core/analytics/AnalyticsClient';
import { AuthTokenStore } from '../core/session/AuthTokenStore';
import { nextLogicalTime } from '../core/state/OptimisticStore';
import { locate, resetLocator } from '../dependency_injection/locator';
import { leaveChat } from './chat/domain/chat_lists/leaveChat';
import { deleteRole } from './circles/domain/changeRoles';
import { inviteToCircle } from './circles/domain/inviteToCircle';
import { joinCircle } from './circles/domain/joinCircle';
import { createOrFindCircle } from './circles/domain/createOrFindCircle';
import {
  addPostToCollection,
  createCollection,
  deleteCollection,
  removeCollectionPosts,
} from './collections/domain/changeCollections';
import { CommentStore } from './comments/domain/CommentStore';
import { CommentThread } from './comments/domain/CommentThread';
import { tapCommentReaction } from './comments/domain/tapCommentReaction';
import { deletePosts } from './posts/domain/deletePosts';
import { enablePodInCircle } from './pods/domain/enablePodInCircle';
import { parsePod } from './pods/domain/pod';
import { putPod } from './pods/domain/PodStore';
import { votePod } from './pods/domain/votePod';
import { loadPost } from './posts/domain/loadPost';
import { PostStore } from './posts/domain/PostStore';
import { tapBookmark } from './posts/domain/tapBookmark';
import { blockUser } from './profiles/domain/blockUser';
import { followUser } from './profiles/domain/followUser';
import { refreshMyProfile } from './profiles/domain/loadUser';
import { sendReport } from './reports/domain/sendReport';
import { createSlice } from './slices/domain/changeSlice';

const { controls, data } = backend;
const [ann, ben] = [controls.person('ann').id, controls.person('ben').id];
const chat = controls.chat('ann', 'ben');
const circle = controls.circle('street food');
const pod = addPod(data, { name: 'quiet hour' });
const group = { id: circleGroups(data)[0]!.groupId, name: 'food' };
let postCount = 0;

/** Creates a post with a comment by Ann, who directs its circle. Ben isn't a member, and no one follows anyone. */
async function createTestData() {
  const shortId = `lost${String((postCount += 1)).padStart(6, '0')}`;
  addPosts(data, [{ shortId, author: 'ann', circle: circle.name, minutesAgo: 1, content: text('hello') }]);
  const post = data.posts.get(postId(shortId))!;
  addSampleComments(data, post, [{ author: 'ann', text: 'first' }]);
  circle.members.delete(ben);
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
  await loadPost(post.id);
  const thread = new CommentThread(post.id);
  await thread.loadMore();
  const savedPost = addPost(data, {
    authorId: ann,
    content: text('kept'),
    saves: new Map([[ann, data.now()]]),
  });
  const emptyCollection = addCollection(data, { ownerId: ann, title: 'empty' });
  const filledCollection = addCollection(data, {
    ownerId: ann,
    title: 'one',
    addedAt: new Map([[savedPost.id, data.now()]]),
  });
  return {
    post,
    comment: post.comments[0]!,
    thread,
    emptyCollection,
    filledCollection,
    savedPost,
  };
}
type TestData = Awaited<ReturnType<typeof createTestData>>;

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
});

test.each<[string, (testData: TestData) => Promise<object>, (testData: TestData) => boolean]>([
  [
    'joinCircles',
    async () => {
      await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ben'));
      return joinCircle(circle.id);
    },
    () => circle.members.has(ben),
  ],
  [
    'createCircle',
    // Keyboards add a space after a suggested word. The back end removes it, and the circle must still be found.
    () => createOrFindCircle({ name: 'tea time ', description: 'all about tea ', group }, []),
    () => data.circles.values().some(({ name }) => name === 'tea time'),
  ],
  ['changeFollowStatus', () => followUser(ben, true), () => data.follows.has(ann, ben)],
  [
    'changeBlockStatus',
    () => {
      data.blocks.set(ann, ben, true);
      return blockUser(ben, false);
    },
    () => !data.blocks.has(ann, ben),
  ],
  ['deletePosts', ({ post }) => deletePosts([post.id]), ({ post }) => post.deletedAt !== null],
  [
    'deleteComment',
    ({ thread, comment }) => thread.delete(comment.id),
    ({ comment }) => comment.deletedAt !== null,
  ],
  [
    'pinComment',
    ({ thread, comment }) => thread.pin(comment.id),
    ({ post, comment }) => post.pinnedCommentId === comment.id,
  ],
  [
    'createCollection',
    () => createCollection('towers'),
    () => collectionsOf(data, ann, ann, false).some(({ title }) => title === 'towers'),
  ],
  [
    'addPostToCollection',
    ({ emptyCollection, post }) => addPostToCollection(emptyCollection.id, post.id),
    ({ emptyCollection, post }) => emptyCollection.addedAt.has(post.id),
  ],
  [
    'deletePostsFromCollection',
    ({ filledCollection, savedPost }) => removeCollectionPosts(filledCollection.id, [savedPost.id]),
    ({ filledCollection }) => filledCollection.addedAt.size === 0,
  ],
  [
    'deleteCollection',
    ({ emptyCollection }) => deleteCollection(emptyCollection.id),
    ({ emptyCollection }) => !collectionsOf(data, ann, ann, false).includes(emptyCollection),
  ],
  [
    'upvoteApp',
    async () => {
      putPod(parsePod({ id: pod.id, name: pod.name }), nextLogicalTime());
      return votePod(pod.id, true);
    },
    () => pod.upvotedAt.has(ann),
  ],
  ['enableApp', () => enablePodInCircle(pod.id, circle), () => pod.circles.has(circle.id)],
  ['leaveChat', () => leaveChat(chat.id), () => !findParticipant(chat, ann)],
])(
  '%s succeeds if the back end executed it and only the response was lost',
  async (operation, change, isDone) => {
    const testData = await createTestData();
    for (const answer of [{ status: 502 }, { refuse: 'Internal' }] as const) {
      controls.planResponse(operation, answer);
      expect(await change(testData)).toHaveProperty('failure');
      expect(isDone(testData)).toBe(false);
    }
    const requestCount = controls.requests.of(operation).length;
    controls.planResponse(operation, { loseResponse: true });
    expect(await change(testData)).toHaveProperty('value');
    expect([isDone(testData), controls.requests.of(operation).length]).toEqual([true, requestCount + 1]);
  },
);

const createReport = (reason: string) => ({ reason, description: 'rude', requestId: reason });

test.each<[string, (testData: TestData) => Promise<object>]>([
  ['createReport', () => sendReport({ entityType: 'USER', entityId: ben }, createReport('other'))],
  [
    'report',
    ({ post }) =>
      sendReport({ entityType: 'POST', entityId: post.id, circleId: circle.id }, createReport('OTHER')),
  ],
  ['inviteUsersToCircle', () => inviteToCircle(circle.id, ben)],
  ['createSlice', () => createSlice(circle.id, { name: 'fries' }, 'one')],
])(
  '%s fails if its response is lost and isn’t retried automatically, because some back ends would create a duplicate',
  async (operation, change) => {
    const testData = await createTestData();
    controls.planResponse(operation, { loseResponse: true });
    expect(await change(testData)).toHaveProperty('failure');
    expect(controls.requests.of(operation)).toHaveLength(1);
    expect(await change(testData)).toHaveProperty('value');
  },
);

test('deleting something that is already deleted succeeds', async () => {
  const { emptyCollection } = await createTestData();
  addRole(circle, { name: 'doorman' }, []);
  const { roleId } = circle.customRoles.at(-1)!;
  const deletions = [() => deleteCollection(emptyCollection.id), () => deleteRole(circle.id, roleId)];
  for (const deleteItem of [...deletions, ...deletions]) expect(await deleteItem()).toHaveProperty('value');
});

test('a change is tracked once, even if its response was lost', async () => {
  const { post, comment } = await createTestData();
  const log = vi.spyOn(locate(AnalyticsClient), 'log').mockReturnValue();
  const loseRequestThenResponse = async (operation: string, change: () => Promise<unknown>) => {
    controls.planResponse(operation, { status: 502 });
    await change();
    controls.planResponse(operation, { loseResponse: true });
    await change();
  };
  await loseRequestThenResponse('changeFollowStatus', () => followUser(ben, false));
  await loseRequestThenResponse('savePostStatus', () => tapBookmark(locate(PostStore).get(post.id)!, 'feed'));
  await loseRequestThenResponse('reactToComment', () =>
    tapCommentReaction(locate(CommentStore).get(comment.id)!, 'like'),
  );
  const eventNames = log.mock.calls.map(([name]) => name);
  expect(eventNames.filter((name) => name !== 'Post Bookmark Tapped')).toEqual([
    'unFollow',
    'Post Saved',
    'Comment Liked',
  ]);
});
