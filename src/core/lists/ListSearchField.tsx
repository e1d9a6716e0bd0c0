import { useEffect } from 'react';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import type { SearchedList } from './SearchedList';
import { useStore } from '../state/useStore';

interface Props {
  list: Pick<SearchedList<never, unknown>, 'typed' | 'isSearching' | 'search' | 'stopTyping'>;
  hint: string;
}

/** The field with which people search a list. What was typed last isn't searched for once it is gone. */
export function ListSearchField({ list, hint }: Props) {
  useEffect(() => list.stopTyping, [list]);
  return (
    <OmbrelSearchField
      hint={hint}
      value={useStore(list.typed)}
      onChanged={list.search}
      isSearching={useStore(list.isSearching)}
    />
  );
}
