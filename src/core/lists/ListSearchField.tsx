import { useEffect, useState } from 'react';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import type { PaginatedList } from '../paging';
import type { SearchedList } from './SearchedList';
import { useStore } from '../state/useStore';
import { SpokenFinds } from './SpokenFinds';

interface Props<Item> {
  list: Pick<SearchedList<Item, unknown>, 'typed' | 'isSearching' | 'search' | 'stopTyping' | 'state'>;
  hint: string;
}

/** The field with which people search a list. What was typed last isn't searched for once it is gone. */
export function ListSearchField<Item>({ list, hint }: Props<Item>) {
  useEffect(() => list.stopTyping, [list]);
  const typed = useStore(list.typed);
  const isSearching = useStore(list.isSearching);
  const { status, list: rows } = useStore(list.state);
  // As the search ended: the pages that come later are no news.
  const [last, setLast] = useState<{ isSearching: boolean; found?: PaginatedList<Item> }>({ isSearching });
  if (last.isSearching !== isSearching) {
    const isAnswered = !isSearching && typed !== '' && status === 'loaded';
    setLast({ isSearching, found: isAnswered ? rows : undefined });
  }
  return (
    <>
      <OmbrelSearchField hint={hint} value={typed} onChanged={list.search} isSearching={isSearching} />
      <SpokenFinds count={last.found?.items.length} hasMore={last.found?.pageInfo.hasNextPage} />
    </>
  );
}
