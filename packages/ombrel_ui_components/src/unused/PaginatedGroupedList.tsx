import type { ReactElement } from 'react';
import { PagedFlashList, type PagedListOptions } from '../lists/PagedFlashList';
import type { PagedItems } from '../lists/useLoadMore';

type Entry<Item> = { header: string } | { item: Item };

type Props<Item> = PagedListOptions<Entry<Item>> & {
  list: PagedItems<Item>;
  renderItem: (item: Item) => ReactElement;
  keyOf: (item: Item) => string;
  /** Returns the item's group, such as its date. */
  groupOf: (item: Item) => string;
  /** Sticks to the top while its group scrolls by, so it needs a background. */
  renderHeader: (group: string) => ReactElement;
};

/** A paged list that shows its items in groups, each under a header. */
export function PaginatedGroupedList<Item>(props: Props<Item>) {
  const { renderItem, keyOf, groupOf, renderHeader, ...rest } = props;
  const entries = groupUnderHeaders(rest.list.items, groupOf);
  return (
    <PagedFlashList
      {...rest}
      entries={entries}
      keyOf={(entry) => ('header' in entry ? `header ${entry.header}` : keyOf(entry.item))}
      getItemType={(entry) => ('header' in entry ? 'header' : 'item')}
      stickyHeaderIndices={entries.flatMap((entry, index) => ('header' in entry ? [index] : []))}
      renderItem={({ item: entry }) =>
        'header' in entry ? renderHeader(entry.header) : renderItem(entry.item)
      }
    />
  );
}

function groupUnderHeaders<Item>(items: readonly Item[], groupOf: (item: Item) => string): Entry<Item>[] {
  const groups = new Map<string, Entry<Item>[]>();
  for (const item of items) {
    const group = groupOf(item);
    const entries = groups.get(group) ?? [{ header: group }];
    groups.set(group, entries);
    entries.push({ item });
  }
  return [...groups.values()].flat();
}
