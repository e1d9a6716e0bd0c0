import { beforeEach, expect, test, vi } from 'vitest';
import { notLoadedYet, PagedLoader, type PagedState } from './PagedLoader';
import type { CursorInput, PaginatedList } from '../paging';
import { failed, success, type Result } from '../result';

/** Simulates a back end with the rows 1 to 250 and at most 100 per page. The test triggers each response. */
const requests: { cursor: CursorInput; respond: () => void; refuse: () => void; throwError: () => void }[] =
  [];

function fetch(cursor: CursorInput) {
  const { promise, resolve, reject } = Promise.withResolvers<Result<string, PaginatedList<number>>>();
  const start = Number(cursor.id);
  const items = Array.from({ length: 250 }, (_, i) => i + 1).slice(
    start,
    start + Math.min(cursor.limit, 100),
  );
  const lastId = String(items.at(-1));
  const pageInfo = { lastId, hasNextPage: lastId !== '250', needsRetry: false };
  requests.push({
    cursor,
    respond: () => resolve(success({ items, pageInfo })),
    refuse: () => resolve(failed('refused')),
    throwError: () => reject('refused'),
  });
  return promise;
}

let state: PagedState<number>;
let loader: PagedLoader<number, string>;

beforeEach(() => {
  requests.length = 0;
  state = notLoadedYet;
  loader = new PagedLoader({ read: () => state, write: (next) => (state = next), fetch });
});

async function loadFirstPage() {
  const load = loader.reload();
  requests.at(-1)!.respond();
  await load;
}

test('loads one page after the other, each only once', async () => {
  const loads = [loader.loadNextPage(), loader.loadNextPage()];
  expect(state.status).toBe('pending');
  requests[0]!.respond();
  await Promise.all(loads);

  const second = loader.loadNextPage();
  requests[1]!.respond();
  await second;
  expect(requests.map(({ cursor }) => cursor.id)).toEqual(['', '10']);
  expect(state).toMatchObject({ status: 'loaded', list: { items: { length: 20 } } });
});

test.each(['refuse', 'throwError'] as const)(
  'after a failed load (%s), the page can be retried',
  async (end) => {
    vi.spyOn(console, 'error').mockReturnValue();
    await loadFirstPage();
    const second = loader.loadNextPage();
    requests[1]![end]();
    expect(await second).toEqual(failed('refused'));
    expect(state).toMatchObject({
      status: 'failed',
      list: { items: { length: 10 }, pageInfo: { needsRetry: true } },
    });

    void loader.loadNextPage();
    expect(state.list.pageInfo.needsRetry).toBe(false);
    expect(requests[2]!.cursor).toEqual(requests[1]!.cursor);
  },
);

test('a failed refresh leaves the retry of a failed page to the user', async () => {
  await loadFirstPage();
  for (const load of [() => loader.loadNextPage(), () => loader.refresh()]) {
    const page = load();
    requests.at(-1)!.refuse();
    await page;
    expect(state.list.pageInfo.needsRetry).toBe(true);
  }
});

test.each(['before', 'after'])(
  'ignores a page that arrives %s the reload that superseded it',
  async (when) => {
    await loadFirstPage();
    const late = loader.loadNextPage();
    const reload = loader.reload();
    for (const request of when === 'before' ? [1, 2] : [2, 1]) requests[request]!.respond();
    await Promise.all([late, reload]);
    expect(state.list.items).toEqual(Array.from({ length: 10 }, (_, i) => i + 1));
    expect(state).toMatchObject({ status: 'loaded', list: { pageInfo: { lastId: '10' } } });
  },
);

test('a row that was removed while a page loads stays removed', async () => {
  await loadFirstPage();
  const second = loader.loadNextPage();
  state = { ...state, list: { ...state.list, items: state.list.items.filter((row) => row !== 3) } };
  requests[1]!.respond();
  await second;
  expect(state.list.items).toHaveLength(19);
});

test('refresh reloads all loaded rows without a loading state', async () => {
  await loadFirstPage();
  const second = loader.loadNextPage();
  requests[1]!.respond();
  await second;
  void loader.refresh();
  expect(requests[2]!.cursor).toMatchObject({ id: '', limit: 20 });
  expect(state.status).toBe('loaded');
});

test('refresh reloads a list completely, even if it is longer than the largest page', async () => {
  const items = Array.from({ length: 230 }, (_, i) => i + 1);
  const list = { items, pageInfo: { lastId: '230', hasNextPage: true, needsRetry: false } };
  state = { status: 'loaded', list };
  const refresh = loader.refresh();
  for (const asked of [1, 2, 3]) {
    await vi.waitFor(() => expect(requests).toHaveLength(asked));
    requests.at(-1)!.respond();
  }
  await refresh;
  expect(requests.map(({ cursor }) => cursor.limit)).toEqual([100, 100, 30]);
  expect(state.list).toEqual(list);
});

test.each([
  ['before', () => [loader.loadNextPage(), loader.refresh()]],
  ['during', () => [loader.refresh(), loader.loadNextPage()]],
])('also loads a next page that was requested %s a refresh', async (_, ask) => {
  await loadFirstPage();
  const loads = Promise.all(ask());
  await vi.waitFor(() => {
    for (const { respond } of requests) respond();
    expect(state.list.items).toEqual(Array.from({ length: 20 }, (_row, i) => i + 1));
  });
  await loads;
});
