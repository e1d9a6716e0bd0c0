import { beforeEach, expect, test, vi } from 'vitest';
import { listOf } from '../../../core/paging';
import { failed, success } from '../../../core/result';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { parseFollowableUser } from '../../profiles/domain/followableUser';
import { putUser } from '../../profiles/domain/PeopleStore';
import { parsePost } from './parsePost';
import { PostList } from './PostList';
import { PostStore, putPost } from './PostStore';

/** An endless feed that repeats eight posts, four per page. */
const names = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h'];
let requestCount: number;
let shouldFail: boolean;
let viewedIds: string[];
let list: PostList;

const fetchPage = () =>
  loadPageIntoStore(async () => {
    if (shouldFail) return failed('refused');
    const first = (requestCount++ * 4) % names.length;
    const items = names.slice(first, first + 4).map((id) => parsePost({ id }));
    return success(listOf(items, true));
  }, putPost);
const shownIds = () => list.rows.value.list.items.map(({ postId }) => postId).join('');
const waitForRequests = (count: number) =>
  vi.waitFor(() => expect([requestCount, list.rows.value.status]).toEqual([count, 'loaded']));

beforeEach(async () => {
  resetLocator();
  [requestCount, shouldFail, viewedIds] = [0, false, []];
  list = new PostList({ fetch: fetchPage, onView: ({ id }) => viewedIds.push(id), isEndless: true });
  list.open();
  await waitForRequests(1);
});

test('loads ahead, shows repeated posts as separate rows, and reports one view per row', async () => {
  list.setInView(0);
  list.setInView(0);
  await waitForRequests(2);
  list.setInView(1);
  await waitForRequests(2);
  list.setInView(5);
  await waitForRequests(3);
  expect(shownIds()).toBe('abcdefghabcd');
  expect(new Set(list.rows.value.list.items.map(({ key }) => key)).size).toBe(12);
  list.setInView(8);
  expect(viewedIds.join('')).toBe('abfa');
});

test('a refresh keeps the old posts until the new ones have loaded, then shows the first one', async () => {
  list.setInView(3);
  await waitForRequests(2);
  shouldFail = true;
  await list.refresh();
  expect([shownIds(), list.indexInView.value]).toEqual(['abcdefgh', 3]);
  shouldFail = false;
  const refresh = list.refresh();
  expect([shownIds(), list.indexInView.value]).toEqual(['abcdefgh', 3]);
  await refresh;
  expect([shownIds(), list.indexInView.value]).toEqual(['abcd', 0]);
  expect(viewedIds.join(''), 'a refresh alone reports no view').toBe('d');
});

test('a new post stays at the top, without a duplicate, until the next refresh', async () => {
  locate(PostStore).put('g', parsePost({ id: 'g' }).post, 0);
  list.setInView(1);
  list.putOnTop('g');
  expect([shownIds(), list.indexInView.value], 'the post in view stays in view').toEqual(['gabcd', 2]);
  list.setInView(1);
  await waitForRequests(2);
  expect([shownIds(), list.indexInView.value]).toEqual(['gabcdefh', 1]);
  await list.reloadWithPostOnTop('h');
  expect([shownIds(), list.indexInView.value]).toEqual(['habcd', 0]);
  await list.reloadWithPostOnTop('g');
  expect([shownIds(), list.indexInView.value]).toEqual(['gefh', 0]);
  await list.refresh();
  expect(shownIds()).toBe('abcd');
});

test('the post in view stays in view if the user swipes on from a new post before the others have loaded', async () => {
  locate(PostStore).put('x', parsePost({ id: 'x' }).post, 0);
  const reload = list.reloadWithPostOnTop('x');
  list.setInView(2);
  await reload;
  expect([shownIds(), list.indexInView.value]).toEqual(['xabefgh', 2]);
});

test.each([
  ['b', 'd', 2],
  ['d', 'e', 3],
])('when %s is deleted, %s is in view', async (deletedId, inView, index) => {
  list.setInView(3);
  await waitForRequests(2);
  locate(PostStore).confirm(deletedId, 'deleted', (post) => ({ ...post, deleted: true }));
  expect(shownIds()).toBe('abcdefgh'.replace(deletedId, ''));
  expect([list.indexInView.value, shownIds()[index]]).toEqual([index, inView]);
});

test('a list loads its next page once all its posts were removed', async () => {
  for (const removedId of names.slice(0, 4)) list.remove(removedId);
  await waitForRequests(2);
  expect(shownIds()).toBe('efgh');
});

test('blocking a user removes their posts only from lists with `excludesBlockedUsers`', async () => {
  const authorByPost = { a: 'ann', b: 'ben', c: 'ann', d: 'ben' };
  const items = Object.entries(authorByPost).map(([id, author]) => parsePost({ id, author: { id: author } }));
  const source = { fetch: () => loadPageIntoStore(async () => success(listOf(items)), putPost) };
  const feed = new PostList({ ...source, excludesBlockedUsers: true });
  const collected = new PostList(source);
  for (const posts of [feed, collected]) {
    posts.open();
    await posts.loadMore();
  }
  feed.setInView(3);
  putUser(parseFollowableUser({ id: 'ann', isBlocked: true }), 1);
  const shownIdsOf = (posts: PostList) => posts.rows.value.list.items.map(({ postId }) => postId).join('');
  expect([shownIdsOf(feed), feed.indexInView.value, shownIdsOf(collected)]).toEqual(['bd', 1, 'abcd']);
});
