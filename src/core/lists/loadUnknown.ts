import type { CursorInput, Id, PaginatedList } from '../paging';
import { success, type Result } from '../result';

/**
 * Loads the next page of a list that may bring the same thing twice, and leaves out what is there already. A page that
 * holds nothing else is followed by the next, or the list would look as if it had ended.
 */
export async function loadUnknown<Item, Failure>(
  cursor: CursorInput,
  load: (cursor: CursorInput) => Promise<Result<Failure, PaginatedList<Item>>>,
  idOf: (item: Item) => Id,
  there: readonly Item[],
): Promise<Result<Failure, PaginatedList<Item>>> {
  const page = await load(cursor);
  if ('failure' in page) return page;
  const { hasNextPage, lastId } = page.value.pageInfo;
  // The first page begins the list anew.
  const known = new Set(cursor.id === '' ? [] : there.map(idOf));
  const items = page.value.items.filter((item) => known.size < known.add(idOf(item)).size);
  // Where the list begins again, all that is there comes once more: at one go.
  if (items.length === 0 && hasNextPage)
    return loadUnknown(
      { ...cursor, id: lastId, limit: Math.max(cursor.limit, there.length) },
      load,
      idOf,
      there,
    );
  return success({ ...page.value, items });
}
