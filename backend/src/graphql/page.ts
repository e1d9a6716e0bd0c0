import { Refusal } from '../refusal.ts';

export interface Cursor {
  id: string;
  limit: number;
  dir: 'forward' | 'back';
}

/** Returns one page of the items for which `isIncluded` is true. The schema describes how cursors work. */
export const pageOf = <Item extends { id: string }>(
  items: readonly Item[],
  cursor?: Cursor | null,
  isIncluded?: (item: Item) => boolean,
) => pageBy(items, cursor, ({ id }) => id, isIncluded);

/** Like `pageOf`, for items without an `id`. */
export function pageBy<Item>(
  all: readonly Item[],
  cursor: Cursor | null | undefined,
  idOf: (item: Item) => string,
  isIncluded: (item: Item) => boolean = () => true,
) {
  const { id, limit, dir } = cursor ?? { id: '', limit: 0, dir: 'forward' };
  // Keep the cursor's item even if it is no longer included, so that the next page can continue after it.
  const items = all.filter((item) => isIncluded(item) || idOf(item) === id);
  const length = limit > 0 ? limit : 10;
  const position = id ? items.findIndex((item) => idOf(item) === id) : dir === 'forward' ? -1 : items.length;
  if (id && position < 0) throw new Refusal('NotFound', 'the list no longer holds the item of this cursor');
  const start = dir === 'forward' ? position + 1 : Math.max(0, position - length);
  const end = dir === 'forward' ? start + length : position;
  const edges = items.slice(start, end).map((node) => ({ cursorId: idOf(node), node }));
  return {
    edges,
    pageInfo: {
      firstId: edges[0]?.cursorId ?? '',
      lastId: edges.at(-1)?.cursorId ?? '',
      hasNextPage: edges.length > 0 && end < items.length,
      hasPreviousPage: edges.length > 0 && start > 0,
      length: edges.length,
    },
  };
}
