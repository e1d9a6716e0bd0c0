import type { ReactElement } from 'react';
import { PagedFlashList, type PagedListOptions } from './PagedFlashList';
import type { PagedItems } from './useLoadMore';

type Props<Item> = PagedListOptions<Item> & {
  list: PagedItems<Item>;
  /** A row redraws alone when its own item changes. What else it shows belongs to a store or a context. */
  renderItem: (item: Item, index: number) => ReactElement;
  /** Tells rows apart, so that the list keeps its place when others come in above. */
  keyOf: (item: Item) => string;
  separator?: ReactElement;
};

/** A list that asks for its next page by itself. Inside an `OmbrelRefreshable` it can be refreshed. */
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
