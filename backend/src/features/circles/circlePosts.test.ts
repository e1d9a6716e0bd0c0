/*
 * Tests the lists of posts over GraphQL: their order, their paging and who may see them. Each test
 * begins with startWithPosts, which adds four posts by Ben to one circle and returns a listing
 * helper beside the back end. Post ids double as readable labels, so an expected order is a plain
 * string of ids.
 */
import { expect, test } from 'vitest';
import { addPost } from '../../data/posts.ts';
import { outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

async function startWithPosts() {
  const backend = await start();
  const { controls, data } = backend;
  const circle = controls.circle('street food');
  const authorId = controls.person('ben').id;
  const addTextPost = (id: string, daysAgo: number, likes: number) =>
    addPost(data, {
      id,
      circleId: circle.id,
      authorId,
      content: { type: 'TEXT', text: id, more: '', color: 'none' },
      createdAt: new Date(Date.now() - daysAgo * 24 * 3600 * 1000).toISOString(),
      reactions: { byPerson: new Map(), anonymousReactions: { ':heart:': likes } },
    });
  // Age and likes run against each other: the oldest post has the most likes, 50 after 90 days,
  // and the newest has 0. Sorting by time and by likes thus gives opposite orders.
  addTextPost('old', 90, 50);
  addTextPost('lastMonth', 20, 9);
  addTextPost('yesterday', 1, 3);
  addTextPost('today', 0, 0);
  const listPosts = async (order: string, person = 'ann') => {
    const response = await controls.runAs<{
      sortedCirclePostsConnection: { edges: { cursorId: string }[] };
    }>(
      person,
      `{ sortedCirclePostsConnection(
           circleId: "${circle.id}", cursor: { id: "", limit: 10, dir: forward }, sortingType: ${order}
         ) { edges { cursorId } } }`,
    );
    return response.sortedCirclePostsConnection.edges.map(({ cursorId }) => cursorId).join(' ');
  };
  return { ...backend, circle, listPosts };
}

test.each([
  ['POPULARITY_ALL_TIME', 'old lastMonth yesterday today'],
  ['NEW', 'today yesterday lastMonth old'],
  ['TRENDING_THIS_WEEK', 'yesterday today old lastMonth'],
  ['TRENDING_THIS_MONTH', 'lastMonth yesterday today old'],
])('%s sorts posts as %s, and is remembered per person', async (order, posts) => {
  const { controls, circle, listPosts } = await startWithPosts();
  // For TRENDING_THIS_WEEK, yesterday with 3 likes and today with 0 fall into the week and come
  // first; old with 50 and lastMonth with 9 follow. TRENDING_THIS_MONTH also takes in lastMonth,
  // which is 20 days old.
  expect(await listPosts(order)).toBe(posts);
  const getLastOrder = (person: string) =>
    controls.runAs(person, `{ postsSortingType(circleId: "${circle.id}") }`);
  // Listing the posts is what stored the order for Ann. Ben has listed nothing, so he still has
  // the default.
  expect(await getLastOrder('ann')).toEqual({ postsSortingType: order });
  expect(await getLastOrder('ben')).toEqual({ postsSortingType: 'POPULARITY_ALL_TIME' });
});

test.each([
  ['a circle’s posts', 'sortedCirclePostsConnection(circleId: "$circle", sortingType: NEW, $cursor) $page'],
  ['a profile’s posts', 'getUserPosts(userId: "$ben", sortingType: NEW, $cursor) $page'],
  ['the popular feed', 'popularFeed { posts($cursor) $page }'],
])('pagination of %s continues after a post that was deleted since the last page', async (_, query) => {
  const { controls, data, circle } = await startWithPosts();
  const getNextId = async (id: string) => {
    const field = query
      .replace('$circle', circle.id)
      .replace('$ben', controls.person('ben').id)
      .replace('$cursor', `cursor: { id: "${id}", limit: 1, dir: forward }`)
      .replace('$page', '{ edges { cursorId } }');
    // The queries nest their edges differently, so the first cursorId is taken from the JSON text
    // rather than by path.
    return JSON.stringify(await controls.runAs('ann', `{ ${field} }`)).match(/cursorId":"(\w+)/)![1]!;
  };
  const first = await getNextId('');
  const second = await getNextId(first);
  data.posts.get(first)!.deletedAt = data.now();
  // The deleted post must still work as a cursor and lead to the second one. Starting from the
  // beginning gives the second as well, since the first is gone.
  expect([await getNextId(first), await getNextId('')]).toEqual([second, second]);
});

test('a director who leaves a private circle no longer sees its posts, and another member takes over', async () => {
  const { controls, circle, data, listPosts } = await startWithPosts();
  circle.visibility = 'PRIVATE';
  const leave = (person: string) =>
    controls.runAs(
      person,
      `mutation { leaveCircles(joinCircleInput: { circleIds: ["${circle.id}"] }) { success } }`,
    );
  await leave('ann');
  // Leaving again must neither fail nor upset the hand-over to Ben that is checked below.
  await leave('ann');
  expect(await outcomeOf(listPosts('NEW', 'ann'))).toBe('PermissionDenied');
  // Leaving the circle has to end the part in its chat too.
  expect(data.chats.get(circle.chatId)!.participants.has(controls.person('ann').id)).toBe(false);
  expect(circle.members.get(controls.person('ben').id)?.role).toBe('DIRECTOR');
  expect(await listPosts('NEW', 'ben')).toContain('today');
});
