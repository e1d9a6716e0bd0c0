import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import {
  createContext,
  useContext,
  useEffect,
  useRef,
  type ReactElement,
  type ReactNode,
  type RefObject,
} from 'react';
import { Platform, ScrollView, View, type ScrollViewProps } from 'react-native';
import { SheetAwareScrollView } from '../layout/SheetAwareScrollView';
import { NotLoadedNotice } from '../notices/NotLoadedNotice';
import { FlashList } from './FlashList';
import { hideKeyboardOnDrag } from './hideKeyboardOnDrag';
import { useRefresh } from './OmbrelRefreshable';
import { PagedListEnd } from './PagedListEnd';
import { useLoadMore, type PagedItems } from './useLoadMore';
import { useNonBlockingScroll } from './useNonBlockingScroll';
import { useRefreshControl } from './useRefreshControl';

/** The options of all paged lists, grids and grouped lists. */
export type PagedListOptions<Entry> = Pick<
  FlashListProps<Entry>,
  | 'getItemType'
  | 'drawDistance'
  | 'onViewableItemsChanged'
  | 'viewabilityConfig'
  | 'contentContainerStyle'
  | 'testID'
> & {
  /** Resolves when the next page has been added or has failed. Omitted for a list that is complete. */
  onLoadMore?: () => Promise<unknown>;
  /**
   * Loads the next page this many points before the end. If that is more than `drawDistance`, new rows render one by
   * one instead of a screenful at once.
   */
  loadMoreThreshold?: number;
  /** Number of rows in the first render, before they are measured and more follow. Should fill half a screen. */
  firstBatch?: number;
  header?: ReactElement;
  /** Replaces the loader at the end of the list. */
  loading?: ReactNode;
  /** Shown when the list has loaded and is empty. */
  empty?: ReactElement;
  /** For scrolling the list from outside. */
  listRef?: RefObject<FlashListRef<Entry> | null>;
};

/** At its top, a list shows rows that are inserted above. Further down, it keeps its scroll position. */
const keepAtTop = { autoscrollToTopThreshold: 0 };

/** True during a search, while the rows of the lists inside belong to an earlier one. */
export const SearchContext = createContext(false);

type Props<Entry> = PagedListOptions<Entry> &
  Pick<
    FlashListProps<Entry>,
    'renderItem' | 'ItemSeparatorComponent' | 'numColumns' | 'stickyHeaderIndices'
  > & {
    list: PagedItems<unknown>;
    /** The rows to render: the items, and anything between them, such as headers. */
    entries: readonly Entry[];
    keyOf: (entry: Entry) => string;
  };

/** The scrolling, pagination and refresh of all paged lists, grids and grouped lists. */
export function PagedFlashList<Entry>(props: Props<Entry>) {
  const { list, entries, keyOf, onLoadMore, loadMoreThreshold, header, loading, empty, listRef, ...others } =
    props;
  const { firstBatch = 8, drawDistance = farAhead, ...rest } = others;
  const { scrollProps, needsRetry, retry } = useLoadMore({ list, onLoadMore, threshold: loadMoreThreshold });
  const { refreshControl, refreshButton } = useRefreshControl();
  const ownRef = useRef<FlashListRef<Entry>>(null);
  const flashList = listRef ?? ownRef;
  useScrollToTopWhen(!useRefresh()?.isRunning, flashList, { animated: true });
  const isSearching = useContext(SearchContext);
  useScrollToTopWhen(!isSearching, flashList, { animated: false });
  // Also when a search starts. Otherwise, FlashList would keep a result in place that was in view before. For 100 ms
  // after that, it ignores scroll events and leaves the first results blank.
  useScrollToTopWhen(isSearching, flashList, { animated: false });

  const { hasNextPage } = list.pageInfo;
  return (
    <FlashList
      {...rest}
      {...scrollProps}
      ref={flashList}
      data={entries}
      keyExtractor={keyOf}
      drawDistance={drawDistance}
      overrideProps={{ initialDrawBatchSize: firstBatch }}
      maintainVisibleContentPosition={keepAtTop}
      renderScrollComponent={Platform.OS === 'web' ? NonBlockingScrollView : SheetAwareScrollView}
      // Search results can be tapped while the keyboard is open.
      keyboardShouldPersistTaps="handled"
      {...hideKeyboardOnDrag}
      stickyHeaderConfig={{ useNativeDriver: Platform.OS !== 'web' }}
      refreshControl={refreshControl}
      ListHeaderComponentStyle={aroundHeader}
      ListHeaderComponent={
        <>
          {refreshButton}
          {header}
        </>
      }
      ListEmptyComponent={hasNextPage ? undefined : empty}
      ListFooterComponentStyle={noScrollAnchoring}
      ListFooterComponent={
        hasNextPage && needsRetry && list.items.length === 0 ? (
          <View style={aroundNotice}>
            <NotLoadedNotice onRetry={retry} />
          </View>
        ) : (
          <PagedListEnd hasMore={hasNextPage} {...{ needsRetry, loading }} onRetry={retry} />
        )
      }
    />
  );
}

/**
 * Keeps a sticky header above the rows. In browsers the wrapper has no box of its own, because a header only sticks
 * within its parent's box.
 */
const aroundHeader = Platform.OS === 'web' ? ({ display: 'contents' } as const) : { zIndex: 1 };

/**
 * Disables scroll anchoring. Otherwise a browser that shows only the loader would keep it in view and skip all new
 * rows.
 */
const noScrollAnchoring: object = { overflowAnchor: 'none' };

const aroundNotice = { padding: 16 };

const NonBlockingScrollView = (props: ScrollViewProps) => (
  <ScrollView {...props} {...useNonBlockingScroll(props)} />
);

/** Browsers scroll before the list gets the event, so more rows are rendered ahead to avoid blank areas. */
const farAhead = Platform.OS === 'web' ? 1000 : undefined;

/** Scrolls to the top when `isDue` becomes true, to show new rows from the first one. */
function useScrollToTopWhen<Entry>(
  isDue: boolean,
  list: RefObject<FlashListRef<Entry> | null>,
  { animated }: { animated: boolean },
) {
  const wasDue = useRef(true);
  useEffect(() => {
    if (isDue && !wasDue.current) list.current?.scrollToOffset({ offset: 0, animated });
    wasDue.current = isDue;
  }, [isDue, list, animated]);
}
