import { beforeEach, expect, test, vi } from 'vitest';
import { listOf } from '../../../core/paging';
import { failed, success } from '../../../core/result';
import { putPage } from '../../../core/state/putAnswer';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { parseFollowableUser } from '../../profiles/domain/followableUser';
import { putUser } from '../../profiles/domain/PeopleStore';
import { parsePost } from './parsePost';
import { PostList } from './PostList';
import { PostStore, putPost } from './PostStore';

/** A feed without an end that holds eight posts, four a page. */
const names = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h'];
let asked: number;
let refuses: boolean;
let seen: string[];
let list: PostList;

const fetch = () =>
  putPage(async () => {
    if (refuses) return failed('refused');
    const first = (asked++ * 4) % names.length;
    const items = names.slice(first, first + 4).map((id) => parsePost({ id }));
    return success(listOf(items, true));
  }, putPost);
const shown = () => list.rows.value.list.items.map(({ postId }) => postId).join('');
const loads = (count: number) =>
  vi.waitFor(() => expect([asked, list.rows.value.status]).toEqual([count, 'loaded']));

beforeEach(async () => {
  resetLocator();
  [asked, refuses, seen] = [0, false, []];
  list = new PostList({ fetch, onSeen: ({ id }) => seen.push(id), isEndless: true });
  list.open();
  await loads(1);
});

test('asks ahead, keeps doubles as rows of their own, and counts each coming into view once', async () => {
  list.show(0);
  list.show(0);
  await loads(2);
  list.show(1);
  await loads(2);
  list.show(5);
  await loads(3);
  expect(shown()).toBe('abcdefghabcd');
  expect(new Set(list.rows.value.list.items.map(({ key }) => key)).size).toBe(12);
  list.show(8);
  expect(seen.join('')).toBe('abfa');
});

test('a refresh begins at the first post once the new ones are there', async () => {
  list.show(3);
  await loads(2);
  refuses = true;
  await list.refresh();
  expect([shown(), list.inView.value]).toEqual(['abcdefgh', 3]);
  refuses = false;
  const refresh = list.refresh();
  expect([shown(), list.inView.value]).toEqual(['abcdefgh', 3]);
  await refresh;
  expect([shown(), list.inView.value]).toEqual(['abcd', 0]);
  expect(seen.join(''), 'a list that shows several at once').toBe('d');
});

test('begins with a post that was just written, once, until the next refresh', async () => {
  locate(PostStore).put('g', parsePost({ id: 'g' }).post, 0);
  list.show(1);
  list.putOnTop('g');
  expect([shown(), list.inView.value], 'whoever looks at another stays there').toEqual(['gabcd', 2]);
  list.show(1);
  await loads(2);
  expect([shown(), list.inView.value]).toEqual(['gabcdefh', 1]);
  await list.beginAnewWith('h');
  expect([shown(), list.inView.value]).toEqual(['habcd', 0]);
  await list.beginAnewWith('g');
  expect([shown(), list.inView.value]).toEqual(['gefh', 0]);
  await list.refresh();
  expect(shown()).toBe('abcd');
});

test('whoever swipes on from their new post before the others are there stays where they are', async () => {
  locate(PostStore).put('x', parsePost({ id: 'x' }).post, 0);
  const others = list.beginAnewWith('x');
  list.show(2);
  await others;
  expect([shown(), list.inView.value]).toEqual(['xabefgh', 2]);
});

test.each([
  ['b', 'd', 2],
  ['d', 'e', 3],
])('when %s is deleted, %s is in view', async (gone, inView, index) => {
  list.show(3);
  await loads(2);
  locate(PostStore).confirm(gone, 'deleted', (post) => ({ ...post, deleted: true }));
  expect(shown()).toBe('abcdefgh'.replace(gone, ''));
  expect([list.inView.value, shown()[index]]).toEqual([index, inView]);
});

test('a list whose posts have all gone goes on with the next ones', async () => {
  for (const gone of names.slice(0, 4)) list.remove(gone);
  await loads(2);
  expect(shown()).toBe('efgh');
});

test('posts of whoever is being blocked go from lists that leave them out', async () => {
  const by = { a: 'ann', b: 'ben', c: 'ann', d: 'ben' };
  const items = Object.entries(by).map(([id, author]) => parsePost({ id, author: { id: author } }));
  const source = { fetch: () => putPage(async () => success(listOf(items)), putPost) };
  const feed = new PostList({ ...source, leavesOutBlocked: true });
  const collected = new PostList(source);
  for (const posts of [feed, collected]) {
    posts.open();
    await posts.loadMore();
  }
  feed.show(3);
  putUser(parseFollowableUser({ id: 'ann', isBlocked: true }), 1);
  const shownIn = (posts: PostList) => posts.rows.value.list.items.map(({ postId }) => postId).join('');
  expect([shownIn(feed), feed.inView.value, shownIn(collected)]).toEqual(['bd', 1, 'abcd']);
});
