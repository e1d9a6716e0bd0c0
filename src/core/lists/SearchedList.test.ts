import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { listOf, type CursorInput, type PaginatedList } from '../paging';
import { failed, success, type Result } from '../result';
import { SearchedList } from './SearchedList';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A list for which the test triggers each response. */
function openList() {
  const requestedTexts: string[] = [];
  const responses = new Map<string, () => void>();
  const list = new SearchedList<string, never>((text) => {
    requestedTexts.push(text);
    return new Promise<Result<never, PaginatedList<string>>>((resolve) =>
      responses.set(text, () => resolve(success(listOf([`found for "${text}"`])))),
    );
  });
  const respondTo = async (text: string) => {
    responses.get(text)!();
    await vi.advanceTimersByTimeAsync(0);
  };
  return { list, requestedTexts, respondTo, shown: () => list.state.value.list.items };
}

test('searches half a second after the last keystroke, and ignores responses to earlier texts', async () => {
  const { list, requestedTexts, respondTo, shown } = openList();
  for (const text of ['a', 'an', 'ann']) {
    list.search(text);
    await vi.advanceTimersByTimeAsync(499);
  }
  expect(requestedTexts).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  list.search('ben');
  await vi.advanceTimersByTimeAsync(500);
  expect(requestedTexts).toEqual(['ann', 'ben']);
  await respondTo('ben');
  await respondTo('ann');
  expect(shown()).toEqual(['found for "ben"']);
});

test('isSearching stays true while the visible rows belong to an earlier text', async () => {
  const { list, respondTo } = openList();
  const isSearching = () => list.isSearching.value;
  void list.loadNextPage();
  expect(isSearching(), 'before the first search').toBe(false);
  await respondTo('');
  list.search('a');
  expect(isSearching()).toBe(true);
  list.search('');
  expect(isSearching(), 'after the text was deleted again').toBe(false);
  list.search('a');
  await vi.advanceTimersByTimeAsync(500);
  list.search('an');
  await respondTo('a');
  expect(isSearching(), 'after the response to an earlier text').toBe(true);
  await vi.advanceTimersByTimeAsync(500);
  await respondTo('an');
  expect(isSearching()).toBe(false);
});

test.each([
  ['the text is deleted again', ''],
  ['the search field unmounts', undefined],
])('cancels the pending search if %s', async (_, next) => {
  const { list, requestedTexts } = openList();
  list.search('a');
  if (next === undefined) list.cancelPendingSearch();
  else list.search(next);
  await vi.advanceTimersByTimeAsync(1000);
  expect(requestedTexts).toEqual([]);
});

test('a failed search removes the earlier results and is retried only by the user', async () => {
  let isBackendDown = false;
  const find = vi.fn(async (text: string, cursor: CursorInput) =>
    isBackendDown ? failed('refused') : success(listOf([`${text} after "${cursor.id}"`])),
  );
  const list = new SearchedList(find);
  const search = async (text: string) => {
    list.search(text);
    await vi.advanceTimersByTimeAsync(500);
  };
  await search('ben');
  isBackendDown = true;
  await search('ann');
  expect(list.state.value).toMatchObject({
    status: 'failed',
    list: { items: [], pageInfo: { hasNextPage: true, needsRetry: true } },
  });
  isBackendDown = false;
  await list.loadNextPage();
  expect(list.state.value.list.items).toEqual(['ann after ""']);
});
