import { useEffect, useState } from 'react';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import type { PaginatedList } from '../paging';
import type { SearchedList } from './SearchedList';
import { useStore } from '../state/useStore';
import { SpokenFinds } from './SpokenFinds';

type Searched<Item> = Pick<SearchedList<Item, unknown>, 'typed' | 'isSearching' | 'state'>;

interface Props<Item> {
  list: Searched<Item> & Pick<SearchedList<Item, unknown>, 'search' | 'stopTyping'>;
  hint: string;
}

/** The field with which people search a list. What was typed last isn't searched for once it is gone. */
export function ListSearchField<Item>({ list, hint }: Props<Item>) {
  useEffect(() => list.stopTyping, [list]);
  const typed = useStore(list.typed);
  const isSearching = useStore(list.isSearching);
  return (
    <>
      <OmbrelSearchField hint={hint} value={typed} onChanged={list.search} isSearching={isSearching} />
      <SpokenSearch list={list} />
    </>
  );
}

/** Tells screen readers what was found, beside a field of another kind. */
export function SpokenSearch<Item>({ list }: { list: Searched<Item> }) {
  const typed = useStore(list.typed);
  const isSearching = useStore(list.isSearching);
  const { status, list: rows } = useStore(list.state);
  // As the search ended: the pages that come later are no news.
  const [last, setLast] = useState<{ isSearching: boolean; found?: PaginatedList<Item> }>({ isSearching });
  if (last.isSearching !== isSearching) {
    const isAnswered = !isSearching && typed !== '' && status === 'loaded';
    setLast({ isSearching, found: isAnswered ? rows : undefined });
  }
  return <SpokenFinds count={last.found?.items.length} hasMore={last.found?.pageInfo.hasNextPage} />;
}
