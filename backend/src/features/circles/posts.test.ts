/*
 * Tests how a circle's posts are sorted, paged and hidden, using four posts by Ben whose ages and
 * likes are set to give a different result for each order. Reading goes through GraphQL, while
 * deletions and privacy are set directly in the data.
 */
import { expect, test } from 'vitest';
import { addPost } from '../../data/posts.ts';
import { outcome } from '../../testing/ask.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

async function circleWithPosts() {
  const backend = await start();
  const { controls, data } = backend;
  const circle = controls.circle('street food');
  const authorId = controls.person('ben').id;
  // The id doubles as the text, so expected orders read as words. Likes are given as anonymous
  // reactions, which need no people behind them.
  const post = (id: string, daysAgo: number, likes: number) =>
    addPost(data, {
      id,
      circleId: circle.id,
      authorId,
      content: { type: 'TEXT', text: id, more: '', color: 'none' },
      createdAt: new Date(Date.now() - daysAgo * 24 * 3600 * 1000).toISOString(),
      reactions: { by: new Map(), anonymousReactions: { ':heart:': likes } },
    });
  // Added from oldest to newest, the order in which the sorting expects posts.
  post('old', 90, 50);
  post('lastMonth', 20, 9);
  post('yesterday', 1, 3);
  post('today', 0, 0);
  const read = async (order: string, person = 'ann') => {
    const answer = await controls.ask<{
      sortedCirclePostsConnection: { edges: { cursorId: string }[] };
    }>(
      person,
      `{ sortedCirclePostsConnection(
           circleId: "${circle.id}", cursor: { id: "", limit: 10, dir: forward }, sortingType: ${order}
         ) { edges { cursorId } } }`,
    );
    return answer.sortedCirclePostsConnection.edges.map(({ cursorId }) => cursorId).join(' ');
  };
  return { ...backend, circle, read };
}

// This week holds only "yesterday" (3 likes) and "today" (0), so they precede "old" (50) and
// "lastMonth" (9). This month also takes in "lastMonth", which then leads.
test.each([
  ['POPULARITY_ALL_TIME', 'old lastMonth yesterday today'],
  ['NEW', 'today yesterday lastMonth old'],
  ['TRENDING_THIS_WEEK', 'yesterday today old lastMonth'],
  ['TRENDING_THIS_MONTH', 'lastMonth yesterday today old'],
])('%s sorts posts as %s, and is remembered per person', async (order, posts) => {
  const { controls, circle, read } = await circleWithPosts();
  expect(await read(order)).toBe(posts);
  const last = (person: string) => controls.ask(person, `{ postsSortingType(circleId: "${circle.id}") }`);
  expect(await last('ann')).toEqual({ postsSortingType: order });
  // Ben has not read the posts yet, so he gets the default and not Ann's choice.
  expect(await last('ben')).toEqual({ postsSortingType: 'POPULARITY_ALL_TIME' });
});

test.each([
  ['a circle’s posts', 'sortedCirclePostsConnection(circleId: "$circle", sortingType: NEW, $cursor) $page'],
  ['a profile’s posts', 'getUserPosts(userId: "$ben", sortingType: NEW, $cursor) $page'],
  ['the popular feed', 'popularFeed { posts($cursor) $page }'],
])('pagination of %s continues after a post that was deleted since the last page', async (_, query) => {
  const { controls, data, circle } = await circleWithPosts();
  const next = async (id: string) => {
    // These placeholders are filled in as text before sending and are not GraphQL variables.
    const asked = query
      .replace('$circle', circle.id)
      .replace('$ben', controls.person('ben').id)
      .replace('$cursor', `cursor: { id: "${id}", limit: 1, dir: forward }`)
      .replace('$page', '{ edges { cursorId } }');
    // The three queries nest their pages differently, so the first cursorId is picked from the
    // JSON text.
    return JSON.stringify(await controls.ask('ann', `{ ${asked} }`)).match(/cursorId":"(\w+)/)![1]!;
  };
  const first = await next('');
  const second = await next(first);
  data.posts.get(first)!.deletedAt = data.now();
  // The deleted post still works as a cursor, but a fresh start skips it.
  expect([await next(first), await next('')]).toEqual([second, second]);
});

test('a director who leaves a private circle no longer sees its posts, and another member takes over', async () => {
  const { controls, circle, data, read } = await circleWithPosts();
  circle.visibility = 'PRIVATE';
  const leave = (person: string) =>
    controls.ask(
      person,
      `mutation { leaveCircles(joinCircleInput: { circleIds: ["${circle.id}"] }) { success } }`,
    );
  await leave('ann');
  // Leaving again as a non-member must change nothing.
  await leave('ann');
  expect(await outcome(read('NEW', 'ann'))).toBe('PermissionDenied');
  // Leaving the circle also ends participation in its chat.
  expect(data.chats.get(circle.chatId)!.participants.has(controls.person('ann').id)).toBe(false);
  expect(circle.members.get(controls.person('ben').id)?.role).toBe('DIRECTOR');
  expect(await read('NEW', 'ben')).toContain('today');
});
