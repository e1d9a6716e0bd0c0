import type { ReactElement } from 'react';
import { PagedFlashList, type PagedListOptions } from './PagedFlashList';
import type { PagedItems } from './useLoadMore';

type Props<Item> = PagedListOptions<Item> & {
  list: PagedItems<Item>;
  /** Should only depend on the item. Read other state from a store or context, or each change re-renders all rows. */
  renderItem: (item: Item, index: number) => ReactElement;
  /** Identifies a row, so that the list keeps its scroll position when rows are inserted above. */
  keyOf: (item: Item) => string;
  separator?: ReactElement;
};

/** A list that loads its next page by itself. Inside an `OmbrelRefreshable` it can be refreshed. */
export function OmbrelPagedListView<Item>({ renderItem, separator, ...rest }: Props<Item>) {
  return (
    <PagedFlashList
      {...rest}
      entries={rest.list.items}
      renderItem={({ item, index }) => renderItem(item, index)}
      ItemSeparatorComponent={separator && (() => separator)}
    />
  );
}
