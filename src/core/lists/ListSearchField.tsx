import { useEffect, useState } from 'react';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import type { PaginatedList } from '../paging';
import type { SearchedList } from './SearchedList';
import { useStore } from '../state/useStore';
import { ResultCountAnnouncement } from './ResultCountAnnouncement';

type Searched<Item> = Pick<SearchedList<Item, unknown>, 'typed' | 'isSearching' | 'state'>;

interface Props<Item> {
  list: Searched<Item> & Pick<SearchedList<Item, unknown>, 'search' | 'cancelPendingSearch'>;
  hint: string;
}

/** The search field of a `SearchedList`. Unmounting it cancels a search that has not started yet. */
export function ListSearchField<Item>({ list, hint }: Props<Item>) {
  useEffect(() => list.cancelPendingSearch, [list]);
  const typed = useStore(list.typed);
  const isSearching = useStore(list.isSearching);
  return (
    <>
      <OmbrelSearchField hint={hint} value={typed} onChanged={list.search} isSearching={isSearching} />
      <SpokenSearch list={list} />
    </>
  );
}

/** Announces the number of results to screen readers. For lists with a custom search field. */
export function SpokenSearch<Item>({ list }: { list: Searched<Item> }) {
  const typed = useStore(list.typed);
  const isSearching = useStore(list.isSearching);
  const { status, list: rows } = useStore(list.state);
  // The results at the end of the search: pages that load later are not announced.
  const [last, setLast] = useState<{ isSearching: boolean; found?: PaginatedList<Item> }>({ isSearching });
  if (last.isSearching !== isSearching) {
    const isAnswered = !isSearching && typed !== '' && status === 'loaded';
    setLast({ isSearching, found: isAnswered ? rows : undefined });
  }
  return (
    <ResultCountAnnouncement count={last.found?.items.length} hasMore={last.found?.pageInfo.hasNextPage} />
  );
}
