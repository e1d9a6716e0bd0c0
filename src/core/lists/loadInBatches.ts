import { appendPage, maxPageSize, type CursorInput, type PaginatedList } from '../paging';
import { mapSuccess, type Result } from '../result';

/** Loads `cursor.limit` rows, with several requests if they exceed the largest page. */
export async function loadInBatches<Item, Failure>(
  cursor: CursorInput,
  load: (cursor: CursorInput) => Promise<Result<Failure, PaginatedList<Item>>>,
): Promise<Result<Failure, PaginatedList<Item>>> {
  const page = await load({ ...cursor, limit: Math.min(cursor.limit, maxPageSize) });
  if ('failure' in page) return page;
  const { items, pageInfo } = page.value;
  const missing = cursor.limit - Math.max(maxPageSize, items.length);
  if (missing <= 0 || !pageInfo.hasNextPage) return page;
  const rest = loadInBatches({ ...cursor, id: pageInfo.lastId, limit: missing }, load);
  return mapSuccess(rest, (next) => appendPage(page.value, next));
}
