import { useEffect, useState } from 'react';
import type { PaginatedList } from '../../../../core/paging';

const firstRows = 3;

/**
 * Comments are slow to render: returns only the first rows at first. Doesn't use `useDeferredValue`: React can discard
 * such a render, and FlashList would look for rows that it has already received.
 */
export function useFirstRowsFirst<Row>(list: PaginatedList<Row>): PaginatedList<Row> {
  const { items, pageInfo } = list;
  const isLong = items.length > firstRows;
  const [showsAllRows, setShowsAllRows] = useState(false);
  useEffect(() => {
    const remainingRowsTimer = setTimeout(setShowsAllRows, 0, isLong);
    return () => clearTimeout(remainingRowsTimer);
  }, [isLong]);
  if (!isLong || showsAllRows) return list;
  return { items: items.slice(0, firstRows), pageInfo: { ...pageInfo, hasNextPage: false } };
}
