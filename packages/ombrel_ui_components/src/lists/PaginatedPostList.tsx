import type { FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef, useState, type ReactElement, type ReactNode, type RefObject } from 'react';
import { Platform, ScrollView, StyleSheet, View, type ScrollViewProps, type ViewProps } from 'react-native';
import { FlashList } from './FlashList';
import { PagedListEnd } from './PagedListEnd';
import { useLoadMore, type PagedItems } from './useLoadMore';
import { useUncoveredScroll } from './usePatientScroll';
import { useRefreshControl } from './useRefreshControl';

type Props<Item> = {
  list: PagedItems<Item>;
  renderItem: (item: Item, index: number) => ReactElement;
  keyOf: (item: Item) => string;
  onLoadMore: () => Promise<unknown>;
  /** The page that shows first. */
  firstPage?: number;
  onPageChanged?: (page: number) => void;
  /** Takes the place of the loader on the last page. */
  loading?: ReactNode;
  listRef?: RefObject<FlashListRef<Item> | null>;
  testID?: string;
};

/**
 * One item to a screen, from one to the next with a swipe. It asks for more four pages ahead. In a browser a
 * `RefreshButton` beside it refreshes it: here it would lie on the first item.
 */
export function PaginatedPostList<Item>(props: Props<Item>) {
  const { list, renderItem, keyOf, onLoadMore, firstPage = 0, onPageChanged, loading, testID } = props;
  const ownRef = useRef<FlashListRef<Item>>(null);
  const { listRef = ownRef } = props;
  const [height, setHeight] = useState(0);
  const { hasNextPage } = list.pageInfo;
  const { scrollProps, isStuck, retry } = useLoadMore({ list, onLoadMore, threshold: 4 * height });
  const { refreshControl } = useRefreshControl();
  const settled = useRef(firstPage);
  const drawnHeight = useRef(0);
  const isTurning = useRef(false);
  const isCovered = useRef(false);
  // Whoever turns their phone goes on with the same page, which stands elsewhere once the list is laid out anew.
  useLayoutEffect(() => {
    const isFirst = drawnHeight.current === 0;
    drawnHeight.current = height;
    if (isFirst) return undefined;
    isTurning.current = true;
    const laidOut = setTimeout(() => {
      listRef.current?.scrollToOffset({ offset: settled.current * height, animated: false });
      isTurning.current = false;
    });
    return () => clearTimeout(laidOut);
  }, [height, listRef]);
  // Apart from the list below it stays the same, and so do the pages that are drawn.
  const renderPage = ({ item, index }: { item: Item; index: number }) => (
    <View style={[{ height }, alone]}>{renderItem(item, index)}</View>
  );
  return (
    // Below another page a browser gives it none: the posts stay as they are until it is back.
    <View
      style={styles.fill}
      onLayout={({ nativeEvent: { layout } }) => {
        // Covered on its way to the next page, it would stand between the two.
        const pages = listRef.current;
        if (pages && isCovered.current && layout.height > 0) {
          const { scrollTop } = pages.getScrollableNode() as HTMLElement;
          pages.scrollToOffset({ offset: Math.round(scrollTop / height) * height, animated: false });
        }
        isCovered.current = layout.height === 0;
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
          initialScrollIndex={firstPage}
          drawDistance={height}
          pagingEnabled
          renderScrollComponent={Platform.OS === 'web' ? UncoveredScrollView : undefined}
          // No page takes another's element: a browser would lose its place if the one in sight moved within the document.
          {...(Platform.OS === 'web' && { getItemType: keyOf, maxItemsInRecyclePool: 0 })}
          overrideProps={unanchored}
          showsVerticalScrollIndicator={false}
          refreshControl={refreshControl}
          CellRendererComponent={Platform.OS === 'web' ? SnappingCell : undefined}
          onScroll={(event) => {
            scrollProps.onScroll(event);
            if (isTurning.current) return;
            const now = Math.round(event.nativeEvent.contentOffset.y / height);
            if (now === settled.current) return;
            settled.current = now;
            onPageChanged?.(now);
          }}
          renderItem={renderPage}
          ListFooterComponent={
            hasNextPage ? (
              <View key={list.items.length} style={[{ height }, styles.centred, snap]}>
                <PagedListEnd hasMore isStuck={isStuck} onRetry={retry} loading={loading} />
              </View>
            ) : undefined
          }
        />
      )}
    </View>
  );
}

const UncoveredScrollView = (props: ScrollViewProps) => (
  <ScrollView {...props} {...useUncoveredScroll(props)} />
);

/** Browsers stop at pages only where each says so. */
function SnappingCell({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[style, snap]} />;
}

/** What changes in one page concerns no other, so a browser need not look. */
const alone: object = { contain: 'strict' };

const snap: object = { scrollSnapAlign: 'start', scrollSnapStop: 'always' };

/** A browser that stands at the end would follow it past all that comes in: by this, and unless the end is a new view. */
const unanchored = { style: { overflowAnchor: 'none' } };

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centred: { justifyContent: 'center' },
});
