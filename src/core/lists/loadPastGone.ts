import { OperationFailure } from '../failure';
import { firstPage, type CursorInput, type Id, type PaginatedList } from '../paging';
import { mapSuccess, type Result } from '../result';
import { extractGraphQLErrorCode } from '../graphql/GraphQLFailure';

/**
 * Loads the next page of a list, also when the item that it ended with has left it meanwhile: what follows is found from
 * the beginning on.
 */
export async function loadPastGone<Item, Failure>(
  cursor: CursorInput,
  load: (cursor: CursorInput) => Promise<Result<Failure, PaginatedList<Item>>>,
  idOf: (item: Item) => Id,
  there: readonly Item[],
): Promise<Result<Failure, PaginatedList<Item>>> {
  const page = await load(cursor);
  if ('value' in page || !cursor.id || !isGone(page.failure)) return page;
  const known = new Set(there.map(idOf));
  return mapSuccess(load(firstPage(known.size + cursor.limit)), ({ items, pageInfo }) => ({
    items: items.filter((item) => !known.has(idOf(item))),
    pageInfo,
  }));
}

const isGone = (failure: unknown) =>
  failure instanceof OperationFailure && extractGraphQLErrorCode(failure) === 'NotFound';
