import { expect, test } from 'vitest';
import type { Backend } from '../../server.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { somePosts } from '../posts/sample/somePosts.ts';

const start = backendStarter();

async function next({ controls }: Backend, username: string, limit: number): Promise<string[]> {
  const query = 'query ($limit: Int!) { getFeed(limit: $limit) { edges { node { shareLink } } } }';
  type Answer = { getFeed: { edges: { node: { shareLink: string } }[] } };
  const { getFeed } = await controls.ask<Answer>(username, query, { limit });
  return getFeed.edges.map(({ node }) => node.shareLink.slice(-10));
}

test('the home feed returns each post once, newest first, then starts over', async () => {
  const backend = await start({ scenario: somePosts });
  const first = await next(backend, 'ann', 10);
  expect(first.slice(0, 3)).toEqual(['photo00001', 'poll000001', 'video00001']);
  const second = await next(backend, 'ann', 10);
  expect(second.slice(0, 2)).toEqual(['link000002', 'photo00003']);
  expect(second.slice(2)).toEqual(first.slice(0, 8));
  expect(new Set([...first, ...second]).size).toBe(12);
  expect(await next(backend, 'ben', 1)).toEqual(['photo00001']);
  expect(await next(backend, 'ann', 50)).toHaveLength(12);
});

test('the home feed shows posts of accessible circles and followed people, but not of blocked people', async () => {
  const backend = await start({ scenario: somePosts });
  const { controls, data } = backend;
  const [ann, ben] = [controls.person('ann').id, controls.person('ben').id];
  const circle = controls.circle('street food');
  const feed = async () => new Set(await next(backend, 'ann', 50));

  expect((await feed()).has('profile001')).toBe(false);
  data.follows.set(ann, ben, true);
  expect((await feed()).has('profile001')).toBe(true);
  circle.members.delete(ann);
  expect((await feed()).size).toBe(13);
  circle.visibility = 'PRIVATE';
  expect(await feed()).toEqual(new Set(['profile001']));
  data.posts.getByShortId('profile001')!.deletedAt = data.now();
  expect((await feed()).size).toBe(0);
  circle.visibility = 'OPENED';
  data.blocks.set(ann, ben, true);
  expect(await feed()).toEqual(new Set(['ownpost001']));
});
