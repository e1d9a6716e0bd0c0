import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, type ReactElement, type ReactNode, type RefObject } from 'react';
import { Platform, ScrollView, View, type ScrollViewProps } from 'react-native';
import { ScrollInside } from '../layout/ScrollInside';
import { NotLoadedNotice } from '../notices/NotLoadedNotice';
import { FlashList } from './FlashList';
import { hidesKeyboard } from './hidesKeyboard';
import { useRefresh } from './OmbrelRefreshable';
import { PagedListEnd } from './PagedListEnd';
import { useLoadMore, type PagedItems } from './useLoadMore';
import { usePatientScroll } from './usePatientScroll';
import { useRefreshControl } from './useRefreshControl';

/** What every paged list can be told, whatever its rows are. */
export type PagedListOptions<Entry> = Pick<
  FlashListProps<Entry>,
  | 'getItemType'
  | 'drawDistance'
  | 'onViewableItemsChanged'
  | 'viewabilityConfig'
  | 'contentContainerStyle'
  | 'testID'
> & {
  /** Ends when the page has been added, or has failed. A list that is there as a whole has none. */
  onLoadMore?: () => Promise<unknown>;
  /**
   * Asks for the next page this many points before the end. Where that is further than rows are drawn ahead, they come in
   * one by one and not a screenful at once.
   */
  askAhead?: number;
  /** How many of the first rows are drawn before they are measured and more follow: what fills half a screen. */
  firstBatch?: number;
  header?: ReactElement;
  /** Takes the place of the loader at the end. */
  loading?: ReactNode;
  /** Shown once it is certain that there is nothing. */
  empty?: ReactElement;
  /** To scroll from outside. */
  listRef?: RefObject<FlashListRef<Entry> | null>;
};

/** Further down a list keeps its place when rows come in above. */
const stayingAtTop = { autoscrollToTopThreshold: 0 };

type Props<Entry> = PagedListOptions<Entry> &
  Pick<
    FlashListProps<Entry>,
    'renderItem' | 'ItemSeparatorComponent' | 'numColumns' | 'stickyHeaderIndices'
  > & {
    list: PagedItems<unknown>;
    /** What is drawn: the items, and whatever stands between them. */
    entries: readonly Entry[];
    keyOf: (entry: Entry) => string;
  };

/** The scrolling, loading and refreshing that paged lists, grids and groups have in common. */
export function PagedFlashList<Entry>(props: Props<Entry>) {
  const { list, entries, keyOf, onLoadMore, askAhead, header, loading, empty, listRef, ...others } = props;
  const { firstBatch = 8, drawDistance = farAhead, ...rest } = others;
  const { scrollProps, isStuck, retry } = useLoadMore({ list, onLoadMore, threshold: askAhead });
  const { refreshControl, refreshButton } = useRefreshControl();
  const ownRef = useRef<FlashListRef<Entry>>(null);
  const flashList = listRef ?? ownRef;
  useShowWhatCame(flashList);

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
      maintainVisibleContentPosition={stayingAtTop}
      renderScrollComponent={Platform.OS === 'web' ? PatientScrollView : ScrollInside}
      // What is found can be tapped while one still types.
      keyboardShouldPersistTaps="handled"
      {...hidesKeyboard}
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
      ListFooterComponentStyle={unanchored}
      ListFooterComponent={
        hasNextPage && isStuck && list.items.length === 0 ? (
          <View style={aroundNotice}>
            <NotLoadedNotice onRetry={retry} />
          </View>
        ) : (
          <PagedListEnd hasMore={hasNextPage} {...{ isStuck, loading }} onRetry={retry} />
        )
      }
    />
  );
}

/** A header that stays lies over the rows. A browser holds it only in what scrolls itself. */
const aroundHeader = Platform.OS === 'web' ? ({ display: 'contents' } as const) : { zIndex: 1 };

/** A browser that sees nothing but the loader would follow it past all rows that come in. */
const unanchored: object = { overflowAnchor: 'none' };

const aroundNotice = { padding: 16 };

const PatientScrollView = (props: ScrollViewProps) => <ScrollView {...props} {...usePatientScroll(props)} />;

/** A browser moves the rows before the list hears of it; what is drawn further ahead is not missed. */
const farAhead = Platform.OS === 'web' ? 1000 : undefined;

/** Wherever one was in the list: after a refresh people want to see what came in above. */
function useShowWhatCame<Entry>(list: RefObject<FlashListRef<Entry> | null>) {
  const isRefreshing = useRefresh()?.isRunning ?? false;
  const wasRefreshing = useRef(false);
  useEffect(() => {
    if (wasRefreshing.current && !isRefreshing) list.current?.scrollToOffset({ offset: 0, animated: true });
    wasRefreshing.current = isRefreshing;
  }, [isRefreshing, list]);
}
