import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { PagedFlashList, type PagedListOptions } from './PagedFlashList';
import type { PagedItems } from './useLoadMore';

type Props<Item> = PagedListOptions<Item> & {
  list: PagedItems<Item>;
  renderItem: (item: Item, index: number) => ReactElement;
  keyOf: (item: Item) => string;
  columns: number;
  /** Space between columns, and between rows unless `rowGap` is set. */
  gap?: number;
  rowGap?: number;
  /** A cell's width divided by its height. Without it, cells are as high as their content. */
  aspectRatio?: number;
};

/** A paged list with several columns. */
export function OmbrelPagedGridView<Item>(props: Props<Item>) {
  const { renderItem, columns, gap = 0, rowGap = gap, aspectRatio, contentContainerStyle, ...rest } = props;
  const { paddingHorizontal, padding, ...space } = StyleSheet.flatten(contentContainerStyle) ?? {};
  // Each cell has half a gap as padding on either side, so the grid's own padding is smaller by that half.
  const edge = Math.max(0, Number(paddingHorizontal ?? padding ?? 0) - gap / 2);
  const cell = { paddingHorizontal: gap / 2, paddingBottom: rowGap };
  return (
    <PagedFlashList
      {...rest}
      entries={rest.list.items}
      numColumns={columns}
      contentContainerStyle={[{ paddingVertical: padding }, space, { paddingHorizontal: edge }]}
      renderItem={({ item, index }) => (
        <PlainView style={cell}>
          <PlainView style={{ aspectRatio }}>{renderItem(item, index)}</PlainView>
        </PlainView>
      )}
    />
  );
}
