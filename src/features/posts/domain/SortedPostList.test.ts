import { beforeEach, expect, test, vi } from 'vitest';
import { listOf, type CursorInput } from '../../../core/paging';
import { failed, success, type Result } from '../../../core/result';
import { resetLocator } from '../../../dependency_injection/locator';
import { SortedPostList, type PostsSortingType } from './SortedPostList';

let respondWithSorting: (result: Result<string, PostsSortingType>) => void;
let requestedSortings: PostsSortingType[];
let list: SortedPostList;

beforeEach(() => {
  resetLocator();
  requestedSortings = [];
  list = new SortedPostList({
    fetchSorting: () => new Promise((resolve) => (respondWithSorting = resolve)),
    fetch: async (_, sorting) => {
      requestedSortings.push(sorting);
      return success(listOf([sorting]));
    },
  });
  list.open();
});

const waitUntilShown = (sorting: PostsSortingType) =>
  vi.waitFor(() => {
    expect(list.rows.value.list.items.map(({ postId }) => postId)).toEqual([sorting]);
    expect(list.sorting.value).toBe(sorting);
  });

test.each([
  ['the last one used', success<PostsSortingType>('NEW'), 'NEW'],
  ['this week’s trending posts if loading the last one fails', failed('offline'), 'TRENDING_THIS_WEEK'],
] as const)('posts wait for the sort order: %s', async (_, savedSorting, sorting) => {
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(requestedSortings).toEqual([]);
  respondWithSorting(savedSorting);
  await waitUntilShown(sorting);
});

test('a sort order chosen before the saved one has loaded wins', async () => {
  void list.sortBy('TRENDING_THIS_MONTH');
  await waitUntilShown('TRENDING_THIS_MONTH');
  respondWithSorting(success('NEW'));
  await new Promise((resolve) => setTimeout(resolve, 20));
  await waitUntilShown('TRENDING_THIS_MONTH');
});

test('no post appears twice if likes change the order while the user scrolls', async () => {
  const posts = Array.from({ length: 130 }, (_, i) => `${i}`);
  const cursors: CursorInput[] = [];
  const popular = new SortedPostList({
    fetchSorting: async () => success('POPULARITY_ALL_TIME'),
    async fetch(cursor) {
      cursors.push(cursor);
      const start = posts.indexOf(cursor.id) + 1;
      const items = posts.slice(start, start + cursor.limit);
      const pageInfo = {
        lastId: items.at(-1)!,
        hasNextPage: items.at(-1) !== posts.at(-1),
        needsRetry: false,
      };
      return success({ items, pageInfo });
    },
  });
  const shown = () => popular.rows.value.list.items.map(({ postId }) => postId);
  while (shown().length < 100) await popular.loadMore();
  // Moves the post at the cursor to the top.
  const before = shown();
  posts.unshift(...posts.splice(99, 1));
  await popular.loadMore();
  expect(shown()).toEqual([...before, ...posts.slice(100, 111)]);
  expect(cursors.length, 'loads the known posts again in one request, not page by page').toBe(12);
});
