import { problemOf } from '../graphql/problemOf';
import { firstPage, type CursorInput, type Id, type PaginatedList } from '../paging';
import { success, type Result } from '../result';
import { loadMany } from './loadMany';

/**
 * Loads the next page of a list whose items may move or go while people scroll, and leaves out what is `there` already. Lists
 * do it by themselves once they are told the `idOf` their items.
 */
export async function loadNew<Item, Failure>(
  cursor: CursorInput,
  load: (cursor: CursorInput) => Promise<Result<Failure, PaginatedList<Item>>>,
  idOf: (item: Item) => Id,
  there: readonly Item[],
): Promise<Result<Failure, PaginatedList<Item>>> {
  // The first page begins the list anew.
  const known = new Set(cursor.id === '' ? [] : there.map(idOf));
  let page = await loadMany(cursor, load);
  // The item that the list ended with has left it: what follows is found from the beginning on.
  if ('failure' in page && cursor.id && problemOf(page.failure) === 'gone')
    page = await loadMany(firstPage(known.size + cursor.limit), load);
  if ('failure' in page) return page;
  const { hasNextPage, lastId } = page.value.pageInfo;
  const items = page.value.items.filter((item) => known.size < known.add(idOf(item)).size);
  // Else the list would look as if it had ended. Where it begins again, all that is there comes once more: at one go.
  if (items.length === 0 && hasNextPage)
    return loadNew({ ...cursor, id: lastId, limit: Math.max(cursor.limit, there.length) }, load, idOf, there);
  // Views tell by the same items that nothing has changed.
  return items.length === page.value.items.length ? page : success({ ...page.value, items });
}
