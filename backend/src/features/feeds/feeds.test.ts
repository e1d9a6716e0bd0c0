/*
 * Tests the home feed, which remembers for each person what it has already returned. The first
 * test loads page after page until the feed starts over. The second changes follows, membership,
 * visibility, deletion and blocks one after another, and checks what Ann still gets.
 */
import { expect, test } from 'vitest';
import type { Backend } from '../../server.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { somePosts } from '../posts/sample/somePosts.ts';

const start = backendStarter();

async function loadNextPosts({ controls }: Backend, username: string, limit: number): Promise<string[]> {
  const query = 'query ($limit: Int!) { getFeed(limit: $limit) { edges { node { shareLink } } } }';
  type FeedResponse = { getFeed: { edges: { node: { shareLink: string } }[] } };
  const { getFeed } = await controls.runAs<FeedResponse>(username, query, { limit });
  return getFeed.edges.map(({ node }) => node.shareLink.slice(-10));
}

test('the home feed returns each post once, newest first, then starts over', async () => {
  const backend = await start({ scenario: somePosts });
  const first = await loadNextPosts(backend, 'ann', 10);
  expect(first.slice(0, 3)).toEqual(['photo00001', 'poll000001', 'video00001']);
  const second = await loadNextPosts(backend, 'ann', 10);
  expect(second.slice(0, 2)).toEqual(['link000002', 'photo00003']);
  // Only two of Ann's 12 posts were left for this page. The feed then starts over and fills the
  // other eight places with the newest posts.
  expect(second.slice(2)).toEqual(first.slice(0, 8));
  expect(new Set([...first, ...second]).size).toBe(12);
  // Ben starts with the newest post, because Ann's received posts don't affect his feed.
  expect(await loadNextPosts(backend, 'ben', 1)).toEqual(['photo00001']);
  expect(await loadNextPosts(backend, 'ann', 50)).toHaveLength(12);
});

test('the home feed shows posts of accessible circles and followed people, but not of blocked people', async () => {
  const backend = await start({ scenario: somePosts });
  const { controls, data } = backend;
  const [ann, ben] = [controls.person('ann').id, controls.person('ben').id];
  const circle = controls.circle('street food');
  // A limit of 50 is more than the feed has, so each call starts over and returns all available
  // posts, whatever earlier calls returned.
  const loadFeed = async () => new Set(await loadNextPosts(backend, 'ann', 50));

  expect((await loadFeed()).has('profile001')).toBe(false);
  data.follows.set(ann, ben, true);
  expect((await loadFeed()).has('profile001')).toBe(true);
  circle.members.delete(ann);
  // Ann has left, but the circle is still public: its 12 posts remain, plus the profile post.
  expect((await loadFeed()).size).toBe(13);
  circle.visibility = 'PRIVATE';
  expect(await loadFeed()).toEqual(new Set(['profile001']));
  data.posts.getByShortId('profile001')!.deletedAt = data.now();
  expect((await loadFeed()).size).toBe(0);
  circle.visibility = 'OPENED';
  data.blocks.set(ann, ben, true);
  // Blocking Ben removes his posts from the public circle, which leaves only Ann's own.
  expect(await loadFeed()).toEqual(new Set(['ownpost001']));
});
