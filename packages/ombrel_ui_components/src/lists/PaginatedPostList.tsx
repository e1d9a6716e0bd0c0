import type { FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef, useState, type ReactElement, type ReactNode, type RefObject } from 'react';
import { Platform, ScrollView, StyleSheet, View, type ScrollViewProps, type ViewProps } from 'react-native';
import { FlashList } from './FlashList';
import { PagedListEnd } from './PagedListEnd';
import { useLoadMore, type PagedItems } from './useLoadMore';
import { useScrollWhileVisible } from './useNonBlockingScroll';
import { useRefreshControl } from './useRefreshControl';
import { usePagingKeys } from './usePagingKeys';

type Props<Item> = {
  list: PagedItems<Item>;
  renderItem: (item: Item, index: number) => ReactElement;
  keyOf: (item: Item) => string;
  onLoadMore: () => Promise<unknown>;
  /** Index of the item that is shown first. */
  initialIndex?: number;
  onIndexChanged?: (index: number) => void;
  /** Replaces the loader after the last item. */
  loader?: ReactNode;
  listRef?: RefObject<FlashListRef<Item> | null>;
  testID?: string;
};

/**
 * A paged list with one item per screen, which the user swipes through. Loads more when four items are left. In
 * browsers it needs a `RefreshButton` next to it: a button inside would cover the first item.
 */
export function PaginatedPostList<Item>(props: Props<Item>) {
  const { list, renderItem, keyOf, onLoadMore, initialIndex = 0, onIndexChanged, loader, testID } = props;
  const ownRef = useRef<FlashListRef<Item>>(null);
  const { listRef = ownRef } = props;
  const [height, setHeight] = useState(0);
  const { hasNextPage } = list.pageInfo;
  const { scrollProps, needsRetry, retry } = useLoadMore({ list, onLoadMore, threshold: 4 * height });
  const { refreshControl } = useRefreshControl();
  const currentIndex = useRef(initialIndex);
  const renderedHeight = useRef(0);
  const isResizing = useRef(false);
  const wasCovered = useRef(false);
  usePagingKeys(listRef);
  // After a rotation, scrolls back to the current item: its offset has changed with the height.
  useLayoutEffect(() => {
    const isFirst = renderedHeight.current === 0;
    renderedHeight.current = height;
    if (isFirst) return undefined;
    isResizing.current = true;
    const scrollTimer = setTimeout(() => {
      listRef.current?.scrollToOffset({ offset: currentIndex.current * height, animated: false });
      isResizing.current = false;
    });
    return () => clearTimeout(scrollTimer);
  }, [height, listRef]);
  // Not inline in the list below, so that it is memoized separately and rendered items don't re-render.
  const renderPage = ({ item, index }: { item: Item; index: number }) => (
    <View style={[{ height }, isolatedLayout]}>{renderItem(item, index)}</View>
  );
  return (
    // In browsers, a covered page has no height. Keep the last height, so that the posts don't change.
    <View
      style={styles.fill}
      onLayout={({ nativeEvent: { layout } }) => {
        // If the list was covered in the middle of a swipe, it has stopped between two items.
        const flashList = listRef.current;
        if (flashList && wasCovered.current && layout.height > 0) {
          const { scrollTop } = flashList.getScrollableNode() as HTMLElement;
          flashList.scrollToOffset({ offset: Math.round(scrollTop / height) * height, animated: false });
        }
        wasCovered.current = layout.height === 0;
        setHeight((before) => layout.height || before);
      }}
    >
      {height > 0 && (
        <FlashList
          {...scrollProps}
          ref={listRef}
          testID={testID}
          data={list.items}
          keyExtractor={keyOf}
          initialScrollIndex={initialIndex}
          drawDistance={height}
          pagingEnabled
          renderScrollComponent={Platform.OS === 'web' ? UncoveredScrollView : undefined}
          // No recycling: a browser loses its scroll position if the visible item's element moves within the document.
          {...(Platform.OS === 'web' && { getItemType: keyOf, maxItemsInRecyclePool: 0 })}
          overrideProps={noScrollAnchoring}
          showsVerticalScrollIndicator={false}
          refreshControl={refreshControl}
          CellRendererComponent={Platform.OS === 'web' ? SnappingCell : undefined}
          onScroll={(event) => {
            scrollProps.onScroll(event);
            if (isResizing.current) return;
            const index = Math.round(event.nativeEvent.contentOffset.y / height);
            if (index === currentIndex.current) return;
            currentIndex.current = index;
            onIndexChanged?.(index);
          }}
          renderItem={renderPage}
          ListFooterComponent={
            hasNextPage ? (
              <View key={list.items.length} style={[{ height }, styles.centered, snap]}>
                <PagedListEnd hasMore needsRetry={needsRetry} onRetry={retry} loading={loader} />
              </View>
            ) : undefined
          }
        />
      )}
    </View>
  );
}

const UncoveredScrollView = (props: ScrollViewProps) => (
  <ScrollView {...props} {...useScrollWhileVisible(props)} />
);

/** A cell with the snap style that browsers need to stop at each item. */
function SnappingCell({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[style, snap]} />;
}

/** Tells browsers that a change inside one item doesn't affect the layout of the others. */
const isolatedLayout: object = { contain: 'strict' };

const snap: object = { scrollSnapAlign: 'start', scrollSnapStop: 'always' };

/**
 * Disables scroll anchoring. Otherwise a browser that shows the footer would keep it in view and skip all new items.
 * The footer's `key` changes for the same reason.
 */
const noScrollAnchoring = { style: { overflowAnchor: 'none' } };

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centered: { justifyContent: 'center' },
});
