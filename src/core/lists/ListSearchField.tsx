import { useEffect, useState } from 'react';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import type { PaginatedList } from '../paging';
import type { SearchedList } from './SearchedList';
import { useStore } from '../state/useStore';
import { ResultCountAnnouncement } from './ResultCountAnnouncement';

type Searched<Item> = Pick<SearchedList<Item, unknown>, 'searchText' | 'isSearching' | 'state'>;

interface Props<Item> {
  list: Searched<Item> & Pick<SearchedList<Item, unknown>, 'search' | 'cancelPendingSearch'>;
  hint: string;
}

/** The search field of a `SearchedList`. Unmounting it cancels a search that has not started yet. */
export function ListSearchField<Item>({ list, hint }: Props<Item>) {
  useEffect(() => list.cancelPendingSearch, [list]);
  const searchText = useStore(list.searchText);
  const isSearching = useStore(list.isSearching);
  return (
    <>
      <OmbrelSearchField hint={hint} value={searchText} onChanged={list.search} isSearching={isSearching} />
      <SearchAnnouncement list={list} />
    </>
  );
}

/** Announces the number of results to screen readers. Needed only for lists with a custom search field. */
export function SearchAnnouncement<Item>({ list }: { list: Searched<Item> }) {
  const searchText = useStore(list.searchText);
  const isSearching = useStore(list.isSearching);
  const { status, list: rows } = useStore(list.state);
  // The results at the end of the search: pages that load later are not announced.
  const [lastSearch, setLastSearch] = useState<{ isSearching: boolean; results?: PaginatedList<Item> }>({
    isSearching,
  });
  if (lastSearch.isSearching !== isSearching) {
    const hasResults = !isSearching && searchText !== '' && status === 'loaded';
    setLastSearch({ isSearching, results: hasResults ? rows : undefined });
  }
  return (
    <ResultCountAnnouncement
      count={lastSearch.results?.items.length}
      hasMore={lastSearch.results?.pageInfo.hasNextPage}
    />
  );
}
