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
const seen = (name: string) => controls.requests.of(name);
const post = (name: string) => locate(PostStore).get(postId(name))!;
const onServer = async (name: string) => {
  await loadPost(postId(name));
  return post(name);
};

const scoreOf = (name: string) => post(name).reactions.likes - post(name).reactions.dislikes;

let made = 0;
/** A new post for each test, in the circle that Ann directs. */
async function aPost(content = text('hello'), author = 'ben') {
  // 25 characters, the longest short id that a back end may create.
  const shortId = `test${String((made += 1)).padStart(21, '0')}`;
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
  const name = await aPost();
  const score = () => scoreOf(name);
  expect(score()).toBe(2);
  expect([doubleTapPost(post(name), 'feed'), score()]).toEqual([true, 3]);
  expect([doubleTapPost(post(name), 'feed'), score()]).toEqual([false, 3]);
  await tapReaction(post(name), 'dislike', 'feed');
  expect(score()).toBe(1);
  await onServer(name);
  expect(score()).toBe(1);
});

test('a rejected reaction is rolled back without undoing a save made in the meantime', async () => {
  const name = await aPost();
  const held = controls.planResponse('reactToPost', { hold: true, refuse: 'Internal' });
  const reaction = tapReaction(post(name), 'like', 'feed');
  await held.arrived;
  await tapBookmark(post(name), 'feed');
  held.release();
  expect(await reaction).toHaveProperty('failure.type', 'unknown');
  const kept = { saved: true, counters: { saves: 1 }, reactions: { mine: 'none', likes: 3 } };
  expect(post(name)).toMatchObject(kept);
  expect(await onServer(name)).toMatchObject(kept);
});

test('three quick taps on the heart with slow responses end as liked, on the server too', async () => {
  const name = await aPost();
  const held = controls.planResponse('reactToPost', { hold: true });
  const sent = seen('reactToPost').length + seen('unreactToPost').length;
  const taps = [tapReaction(post(name), 'like', 'feed')];
  await held.arrived;
  taps.push(tapReaction(post(name), 'like', 'feed'));
  expect(scoreOf(name)).toBe(2);
  taps.push(tapReaction(post(name), 'like', 'feed'));
  held.release();
  await Promise.all(taps);
  expect(seen('reactToPost').length + seen('unreactToPost').length - sent).toBe(2);
  const liked = { reactions: { mine: 'like', likes: 4, dislikes: 1 } };
  expect(post(name)).toMatchObject(liked);
  expect(await onServer(name)).toMatchObject(liked);
});

test('a response with "success": false is a failure and rolls back the save', async () => {
  const name = await aPost();
  controls.planResponse('savePostStatus', {
    change: (answer) => (answer.savePostStatus = { success: false }),
  });
  expect(await tapBookmark(post(name), 'feed')).toHaveProperty('failure.name', 'SavePostToCollectionFailure');
  expect(post(name)).toMatchObject({ saved: false, counters: { saves: 0 } });
});

test('a successful save is kept if reloading the post fails', async () => {
  const name = await aPost();
  const reading = seen('getPost').length;
  controls.planResponse('getPost', { refuse: 'Internal' });
  await tapBookmark(post(name), 'feed');
  await vi.waitFor(() => expect(seen('getPost').length).toBe(reading + 1));
  expect(post(name)).toMatchObject({ saved: true, counters: { saves: 1 } });
});

test('a vote can be changed, a rejected one is rolled back, and one with `waitForResponse` shows only after the response', async () => {
  const name = await aPost(
    poll('test', 'which?', [
      ['noodles', 3],
      ['donuts', 1],
    ]),
  );
  const content = () => post(name).content as PollPostContent;
  const vote = (side: 'left' | 'right', options?: object) =>
    voteFor(postId(name), answerToVoteFor(content(), side)!.id, options);
  const votes = () => [content().votesTotal, ...content().answers.map(({ votesCount }) => votesCount)];

  const waiting = vote('left', { waitForResponse: true });
  expect(votes()).toEqual([4, 3, 1]);
  await waiting;
  expect(votes()).toEqual([5, 4, 1]);
  expect(answerToVoteFor(content(), 'left')).toBeUndefined();

  controls.planResponse('voteInPoll', { refuse: 'Internal' });
  const refused = vote('right');
  expect(votes()).toEqual([5, 3, 2]);
  await refused;
  expect(votes()).toEqual([5, 4, 1]);

  await vote('right');
  await onServer(name);
  expect(votes()).toEqual([5, 3, 2]);
});

test.each([
  ['a picture is reported once', photo('noodles', 'join'), 1],
  ['a text is reported twice, for the tap and for the join', text('join us'), 2],
])('joining a circle from %s', async (_, content, times) => {
  const name = await aPost(content);
  const log = vi.spyOn(locate(AnalyticsClient), 'log');
  await joinCircleOfPost(post(name));
  expect(log.mock.calls.filter(([event]) => event === 'Circle Joined')).toHaveLength(times);
});

test('a join is kept if reloading the circle fails, and a rejected follow is rolled back', async () => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ben'));
  await refreshMyProfile();
  const name = await aPost(undefined, 'ann');
  const { author, circleId } = post(name);
  data.circles.get(circleId)!.members.delete(controls.person('ben').id);
  await onServer(name);
  expect(locate(CircleStore).get(circleId)).toMatchObject({ iJoined: false });
  controls.planResponse('getCircleById', { refuse: 'Internal' });
  expect(await joinCircleOfPost(post(name))).toEqual({ value: 'fulfilled' });
  expect(locate(CircleStore).get(circleId)).toMatchObject({ iJoined: true });
  controls.planResponse('changeFollowStatus', { refuse: 'FailedPrecondition' });
  const following = followAuthor(post(name), 'feed');
  expect(locate(FollowStore).get(author.id)).toBe(true);
  await following;
  expect(locate(FollowStore).get(author.id)).toBe(false);
});

test('the home feed counts one view per post, skips unreadable posts, and removes deleted ones', async () => {
  const own = await aPost();
  data.posts.get(postId(own))!.authorId = controls.person('ann').id;
  const unreadable = await aPost();
  const dropId = ({ getFeed }: { getFeed: { edges: { node: { id: string } }[] } }) =>
    (getFeed.edges.find(({ node }) => node.id === postId(unreadable))!.node.id = '');
  controls.planResponse('getFeed', { change: (answer) => dropId(answer as Parameters<typeof dropId>[0]) });
  const feed = new HomeFeed();
  feed.open();
  await vi.waitFor(() => expect(feed.rows.value.status).toBe('loaded'));
  const ids = () => feed.rows.value.list.items.map((row) => row.postId);
  expect(ids()).toContain(postId(own));
  expect(ids()).not.toContain(postId(unreadable));
  const views = seen('viewPost').length;
  feed.setInView(ids().indexOf(postId(own)));
  await tapReaction(post(own), 'like', 'feed');
  await tapShare(post(own));
  expect(post(own).counters.shares).toBe(1);
  controls.planResponse('sharePost', { loseResponse: true });
  expect(await tapShare(post(own))).toHaveProperty('value');
  expect(post(own).counters.shares).toBe(2);
  feed.setInView(ids().indexOf(postId(own)));
  expect(seen('viewPost').length - views).toBe(1);

  controls.planResponse('deletePosts', { refuse: 'PermissionDenied' });
  await deletePosts([postId(own)]);
  expect(ids()).toContain(postId(own));
  await deletePosts([postId(own)]);
  expect(ids()).not.toContain(postId(own));
});
