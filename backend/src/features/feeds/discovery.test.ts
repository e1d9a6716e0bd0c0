/*
 * Tests the lists for discovering circles and posts, each as seen by two people. Both tests use
 * the same scenario, in which Ann can see a private circle and Cleo can't. The helpers run the
 * queries as a given person and reduce the responses to names and short post IDs.
 */
import { expect, test } from 'vitest';
import type { Backend } from '../../server.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someCircles } from '../circles/sample/someCircles.ts';

const start = backendStarter();

interface NamedItem {
  name: string;
}

async function listGroups({ controls }: Backend, username: string) {
  const query = '{ feedGroups { group { name } topCircles { name } } }';
  const { feedGroups } = await controls.runAs<{
    feedGroups: { group: NamedItem; topCircles: NamedItem[] }[];
  }>(username, query);
  return Object.fromEntries(
    feedGroups.map(({ group, topCircles }) => [group.name, topCircles.map(({ name }) => name)]),
  );
}

async function listPopularPosts({ controls }: Backend, username: string) {
  const query = `query ($cursor: CursorInput!) {
    popularFeed { posts(cursor: $cursor) { edges { node { shareLink } } } }
  }`;
  type PopularFeedResponse = { popularFeed: { posts: { edges: { node: { shareLink: string } }[] } } };
  const { popularFeed } = await controls.runAs<PopularFeedResponse>(username, query, {
    cursor: { id: '', limit: 50, dir: 'forward' },
  });
  // The last ten characters of a share link are the short ID of the post, such as "text000002".
  return popularFeed.posts.edges.map(({ node }) => node.shareLink.slice(-10));
}

test('lists circles by group, and private circles only for their members', async () => {
  const backend = await start({ scenario: someCircles });
  const publicGroups = { food: ['street food'], culture: ['cozy reads'] };
  expect(await listGroups(backend, 'cleo')).toEqual(publicGroups);
  // Cleo's result has no "outdoors" at all, because groups without visible circles are left out.
  expect(await listGroups(backend, 'ann')).toEqual({ ...publicGroups, outdoors: ['the lindqvist cabin'] });
});

test('the popular feed shows the most liked posts first, and those of private circles only to members', async () => {
  const backend = await start({ scenario: someCircles });
  const { data } = backend;
  data.posts.getByShortId('text000002')!.reactions.anonymousReactions[':heart:'] = 5000;
  // The private post gets more likes than the public one, 6,000 against 5,000. It would lead
  // Cleo's feed too if only likes counted, so its absence there shows that access is checked.
  data.posts.getByShortId('cabin00001')!.reactions.anonymousReactions[':heart:'] = 6000;
  expect((await listPopularPosts(backend, 'ann')).slice(0, 2)).toEqual(['cabin00001', 'text000002']);
  const cleosFeed = await listPopularPosts(backend, 'cleo');
  expect(cleosFeed[0]).toBe('text000002');
  expect(cleosFeed).not.toContain('cabin00001');
});
