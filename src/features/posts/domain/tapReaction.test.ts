// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { addPosts, photo, poll, postId, text } from '../../../../backend/src/sample/posts.ts';
import { network } from '../../../core/device/network';
import { AnalyticsClient } from '../../../core/analytics/AnalyticsClient';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { UserStore } from '../../../core/session/UserStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { CircleStore } from '../../circles/domain/CircleStore';
import { HomeFeed } from '../../feeds/domain/HomeFeed';
import { FollowStore } from '../../profiles/domain/FollowStore';
import { refreshMyProfile } from '../../profiles/domain/loadUser';
import { deletePosts } from './deletePosts';
import { loadPost } from './loadPost';
import { answerToVoteFor, voteFor } from './poll';
import type { PollPostContent } from './post';
import { followAuthor, joinCircleOfPost } from './joinFromPost';
import { PostStore } from './PostStore';
import { doubleTapPost, tapReaction } from './tapReaction';
import { tapBookmark } from './tapBookmark';
import { tapShare } from './sharePostLink';

const { controls, data } = backend;
const requestsOf = (name: string) => controls.requests.of(name);
const storedPost = (name: string) => locate(PostStore).get(postId(name))!;
const reloadPost = async (name: string) => {
  await loadPost(postId(name));
  return storedPost(name);
};

const scoreOf = (name: string) => storedPost(name).reactions.likes - storedPost(name).reactions.dislikes;

let postCount = 0;
/** A new post for each test, in the circle that Ann directs. */
async function addTestPost(content = text('hello'), author = 'ben') {
  // 25 characters, the longest short id that a back end may create.
  const shortId = `test${String((postCount += 1)).padStart(21, '0')}`;
  addPosts(data, [
    {
      shortId,
      author,
      circle: 'street food',
      minutesAgo: 1,
      content,
      anonymousReactions: { ':heart:': 3, ':thumbsdown:': 1 },
    },
  ]);
  expect(await loadPost(shortId)).toEqual({ value: postId(shortId) });
  return shortId;
}

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  network.publish('online');
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
  expect(locate(UserStore).value.user.username).toBe('ann');
});

test('a reaction counts once, and a double tap never removes a like', async () => {
  const name = await addTestPost();
  const score = () => scoreOf(name);
  expect(score()).toBe(2);
  expect([doubleTapPost(storedPost(name), 'feed'), score()]).toEqual([true, 3]);
  expect([doubleTapPost(storedPost(name), 'feed'), score()]).toEqual([false, 3]);
  await tapReaction(storedPost(name), 'dislike', 'feed');
  expect(score()).toBe(1);
  await reloadPost(name);
  expect(score()).toBe(1);
});

test('a rejected reaction is rolled back without undoing a save made in the meantime', async () => {
  const name = await addTestPost();
  const heldRequest = controls.planResponse('reactToPost', { hold: true, refuse: 'Internal' });
  const reaction = tapReaction(storedPost(name), 'like', 'feed');
  await heldRequest.arrived;
  await tapBookmark(storedPost(name), 'feed');
  heldRequest.release();
  expect(await reaction).toHaveProperty('failure.type', 'unknown');
  const expected = { saved: true, counters: { saves: 1 }, reactions: { mine: 'none', likes: 3 } };
  expect(storedPost(name)).toMatchObject(expected);
  expect(await reloadPost(name)).toMatchObject(expected);
});

test('three quick taps on the heart with slow responses end as liked, on the server too', async () => {
  const name = await addTestPost();
  const heldRequest = controls.planResponse('reactToPost', { hold: true });
  const requestsBefore = requestsOf('reactToPost').length + requestsOf('unreactToPost').length;
  const taps = [tapReaction(storedPost(name), 'like', 'feed')];
  await heldRequest.arrived;
  taps.push(tapReaction(storedPost(name), 'like', 'feed'));
  expect(scoreOf(name)).toBe(2);
  taps.push(tapReaction(storedPost(name), 'like', 'feed'));
  heldRequest.release();
  await Promise.all(taps);
  expect(requestsOf('reactToPost').length + requestsOf('unreactToPost').length - requestsBefore).toBe(2);
  const liked = { reactions: { mine: 'like', likes: 4, dislikes: 1 } };
  expect(storedPost(name)).toMatchObject(liked);
  expect(await reloadPost(name)).toMatchObject(liked);
});

test('a response with "success": false is a failure and rolls back the save', async () => {
  const name = await addTestPost();
  controls.planResponse('savePostStatus', {
    change: (response) => (response.savePostStatus = { success: false }),
  });
  expect(await tapBookmark(storedPost(name), 'feed')).toHaveProperty(
    'failure.name',
    'SavePostToCollectionFailure',
  );
  expect(storedPost(name)).toMatchObject({ saved: false, counters: { saves: 0 } });
});

test('a successful save is kept if reloading the post fails', async () => {
  const name = await addTestPost();
  const requestsBefore = requestsOf('getPost').length;
  controls.planResponse('getPost', { refuse: 'Internal' });
  await tapBookmark(storedPost(name), 'feed');
  await vi.waitFor(() => expect(requestsOf('getPost').length).toBe(requestsBefore + 1));
  expect(storedPost(name)).toMatchObject({ saved: true, counters: { saves: 1 } });
});

test('a vote can be changed, a rejected one is rolled back, and one with `waitForResponse` shows only after the response', async () => {
  const name = await addTestPost(
    poll('test', 'which?', [
      ['noodles', 3],
      ['donuts', 1],
    ]),
  );
  const content = () => storedPost(name).content as PollPostContent;
  const vote = (side: 'left' | 'right', options?: object) =>
    voteFor(postId(name), answerToVoteFor(content(), side)!.id, options);
  const votes = () => [content().votesTotal, ...content().answers.map(({ votesCount }) => votesCount)];

  const waitingVote = vote('left', { waitForResponse: true });
  expect(votes()).toEqual([4, 3, 1]);
  await waitingVote;
  expect(votes()).toEqual([5, 4, 1]);
  expect(answerToVoteFor(content(), 'left')).toBeUndefined();

  controls.planResponse('voteInPoll', { refuse: 'Internal' });
  const rejectedVote = vote('right');
  expect(votes()).toEqual([5, 3, 2]);
  await rejectedVote;
  expect(votes()).toEqual([5, 4, 1]);

  await vote('right');
  await reloadPost(name);
  expect(votes()).toEqual([5, 3, 2]);
});

test.each([
  ['a picture is reported once', photo('noodles', 'join'), 1],
  ['a text is reported twice, for the tap and for the join', text('join us'), 2],
])('joining a circle from %s', async (_, content, times) => {
  const name = await addTestPost(content);
  const log = vi.spyOn(locate(AnalyticsClient), 'log');
  await joinCircleOfPost(storedPost(name));
  expect(log.mock.calls.filter(([event]) => event === 'Circle Joined')).toHaveLength(times);
});

test('a join is kept if reloading the circle fails, and a rejected follow is rolled back', async () => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ben'));
  await refreshMyProfile();
  const name = await addTestPost(undefined, 'ann');
  const { author, circleId } = storedPost(name);
  data.circles.get(circleId)!.members.delete(controls.person('ben').id);
  await reloadPost(name);
  expect(locate(CircleStore).get(circleId)).toMatchObject({ iJoined: false });
  controls.planResponse('getCircleById', { refuse: 'Internal' });
  expect(await joinCircleOfPost(storedPost(name))).toEqual({ value: 'fulfilled' });
  expect(locate(CircleStore).get(circleId)).toMatchObject({ iJoined: true });
  controls.planResponse('changeFollowStatus', { refuse: 'FailedPrecondition' });
  const following = followAuthor(storedPost(name), 'feed');
  expect(locate(FollowStore).get(author.id)).toBe(true);
  await following;
  expect(locate(FollowStore).get(author.id)).toBe(false);
});

test('the home feed counts one view per post, skips unreadable posts, and removes deleted ones', async () => {
  const ownPost = await addTestPost();
  data.posts.get(postId(ownPost))!.authorId = controls.person('ann').id;
  const unreadable = await addTestPost();
  const dropId = ({ getFeed }: { getFeed: { edges: { node: { id: string } }[] } }) =>
    (getFeed.edges.find(({ node }) => node.id === postId(unreadable))!.node.id = '');
  controls.planResponse('getFeed', {
    change: (response) => dropId(response as Parameters<typeof dropId>[0]),
  });
  const feed = new HomeFeed();
  feed.open();
  await vi.waitFor(() => expect(feed.rows.value.status).toBe('loaded'));
  const ids = () => feed.rows.value.list.items.map((row) => row.postId);
  expect(ids()).toContain(postId(ownPost));
  expect(ids()).not.toContain(postId(unreadable));
  const viewsBefore = requestsOf('viewPost').length;
  feed.setInView(ids().indexOf(postId(ownPost)));
  await tapReaction(storedPost(ownPost), 'like', 'feed');
  await tapShare(storedPost(ownPost));
  expect(storedPost(ownPost).counters.shares).toBe(1);
  controls.planResponse('sharePost', { loseResponse: true });
  expect(await tapShare(storedPost(ownPost))).toHaveProperty('value');
  expect(storedPost(ownPost).counters.shares).toBe(2);
  feed.setInView(ids().indexOf(postId(ownPost)));
  expect(requestsOf('viewPost').length - viewsBefore).toBe(1);

  controls.planResponse('deletePosts', { refuse: 'PermissionDenied' });
  await deletePosts([postId(ownPost)]);
  expect(ids()).toContain(postId(ownPost));
  await deletePosts([postId(ownPost)]);
  expect(ids()).not.toContain(postId(ownPost));
});
