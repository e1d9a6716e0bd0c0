import { useEffect, useState } from 'react';
import type { PaginatedList } from '../../../../core/paging';

const firstRows = 3;

/**
 * Comments take long to draw: the first ones show at once, and the others follow. Not by a deferred value, which React may
 * take back while it is drawn: FlashList would look for the rows that it has met already.
 */
export function useFirstRowsFirst<Row>(list: PaginatedList<Row>): PaginatedList<Row> {
  const { items, pageInfo } = list;
  const isLong = items.length > firstRows;
  const [othersFollow, setOthersFollow] = useState(false);
  useEffect(() => {
    const firstAreDrawn = setTimeout(setOthersFollow, 0, isLong);
    return () => clearTimeout(firstAreDrawn);
  }, [isLong]);
  if (!isLong || othersFollow) return list;
  return { items: items.slice(0, firstRows), pageInfo: { ...pageInfo, hasNextPage: false } };
}
