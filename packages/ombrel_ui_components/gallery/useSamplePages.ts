import { useRef, useState } from 'react';
import type { PagedItems } from '../src/lists/useLoadMore';

type Sample = { id: string; title: string };

const nothingYet: PagedItems<Sample> = { items: [], pageInfo: { hasNextPage: true, needsRetry: false } };

/** Simulates a slow back end that returns pages of 20 rows. The first request for `refusedPage` fails. */
export function useSamplePages({ total = 65, refusedPage = -1, name = 'row' } = {}) {
  const [list, setList] = useState(nothingYet);
  const [requests, setRequests] = useState(0);
  const refused = useRef(false);

  const load = async (before: readonly Sample[]) => {
    setRequests((count) => count + 1);
    await new Promise((resolve) => setTimeout(resolve, 700));
    if (before.length === refusedPage * 20 && !refused.current) {
      refused.current = true;
      setList({ items: before, pageInfo: { hasNextPage: true, needsRetry: true } });
      return;
    }
    const page = Array.from({ length: Math.min(20, total - before.length) }, (_, index) => {
      const number = before.length + index + 1;
      return { id: String(number), title: `${name} ${number}` };
    });
    const items = [...before, ...page];
    setList({ items, pageInfo: { hasNextPage: items.length < total, needsRetry: false } });
  };
  return {
    list,
    requests,
    loadMore: () => load(list.items),
    refresh: () => load([]),
    /** Simulates a new item that arrives by itself. */
    addAbove: () => {
      const id = `new ${list.items.length}`;
      setList({ ...list, items: [{ id, title: `${name} ${id}` }, ...list.items] });
    },
  };
}
