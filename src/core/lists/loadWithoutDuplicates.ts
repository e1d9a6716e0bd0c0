import { problemOf } from '../graphql/problemOf';
import { firstPage, type CursorInput, type Id, type PaginatedList } from '../paging';
import { success, type Result } from '../result';
import { loadInBatches } from './loadInBatches';

/**
 * Loads the next page of a list whose items can move or be deleted while the user scrolls. Omits items that are already
 * in the list. A `PagedLoader` with `idOf` uses this automatically.
 */
export async function loadWithoutDuplicates<Item, Failure>(
  cursor: CursorInput,
  load: (cursor: CursorInput) => Promise<Result<Failure, PaginatedList<Item>>>,
  idOf: (item: Item) => Id,
  loadedItems: readonly Item[],
): Promise<Result<Failure, PaginatedList<Item>>> {
  // The first page replaces the list.
  const knownIds = new Set(cursor.id === '' ? [] : loadedItems.map(idOf));
  let page = await loadInBatches(cursor, load);
  // The last item of the list, which the cursor refers to, no longer exists: load again from the start.
  if ('failure' in page && cursor.id && problemOf(page.failure) === 'gone')
    page = await loadInBatches(firstPage(knownIds.size + cursor.limit), load);
  if ('failure' in page) return page;
  const { hasNextPage, lastId } = page.value.pageInfo;
  const items = page.value.items.filter((item) => knownIds.size < knownIds.add(idOf(item)).size);
  // A page without new items would look like the end of the list, so load the next one. If the last item has moved to
  // the top, all known items follow again: a larger page skips them with one request.
  if (items.length === 0 && hasNextPage)
    return loadWithoutDuplicates(
      { ...cursor, id: lastId, limit: Math.max(cursor.limit, loadedItems.length) },
      load,
      idOf,
      loadedItems,
    );
  return success({ ...page.value, items });
}
