import { useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useOnListEnd, useUiLog } from '../OmbrelUiProvider';

/** The loaded part of a paginated list. The app's `PaginatedList` has this shape. */
export type PagedItems<Item> = {
  readonly items: readonly Item[];
  readonly pageInfo: {
    readonly hasNextPage: boolean;
    /** Set this after a load that failed or found nothing new, so that the user can try again. */
    readonly needsRetry: boolean;
  };
};

type Options = {
  list: PagedItems<unknown>;
  /** Resolves when the next page is in the list, or the list `needsRetry`. */
  onLoadMore?: () => Promise<unknown>;
  /** Loads the next page this many points before the end comes into view. */
  threshold?: number;
  /** Where new pages are added: a chat loads older messages at the top. */
  end?: 'bottom' | 'top';
};

/** Scroll events less than this many milliseconds apart belong to one movement. */
const MAX_SCROLL_EVENT_GAP = 250;

/** How many points a list must be pulled past its last row before `onListEnd` is called. */
const LIST_END_PULL = 50;

const notLaidOut = -1;

/** Milliseconds after which a list has reported its height including new rows. */
const ROW_MEASURING_TIME = 100;

/**
 * Loads the next page when the end of the list is near, also if the list is shorter than its viewport. Loads one page
 * at a time. If the list `needsRetry`, waits for the next scroll movement or a call of `retry`.
 */
export function useLoadMore({ list, onLoadMore, threshold = 300, end = 'bottom' }: Options) {
  const [isLoading, setIsLoading] = useState(false);
  const [loadCount, setLoadCount] = useState(0);
  // Deferred, because the new rows may render in a transition.
  const renderedLoadCount = useDeferredValue(loadCount);
  // Each change of this count triggers a check whether the end is near.
  const [checkCount, setCheckCount] = useState(0);
  const checkAgain = () => setCheckCount((count) => count + 1);
  // A reopened page tries again by itself, even if the last load failed.
  const needsRetry = loadCount > 0 && !isLoading && list.pageInfo.needsRetry;

  const log = useUiLog();
  const onListEnd = useOnListEnd();
  const isBusy = useRef(false);
  /** True if the end was near while a load was in flight. */
  const isCheckDue = useRef(false);
  const mayRetry = useRef(false);
  const lastMovedAt = useRef(0);
  /** The scroll offset, and the heights of the viewport and the content, in points. */
  const scrollState = useRef({ offset: 0, viewport: notLaidOut, content: 0 });

  const load = async () => {
    if (isBusy.current || !onLoadMore || !list.pageInfo.hasNextPage) return;
    isCheckDue.current = false;
    isBusy.current = true;
    mayRetry.current = false;
    setIsLoading(true);
    try {
      await onLoadMore();
    } catch (error) {
      log('loading the next page', error);
    }
    setIsLoading(false);
    setLoadCount((count) => count + 1);
  };

  const loadNearEnd = () => {
    const { offset, viewport, content } = scrollState.current;
    const distanceToEnd = end === 'top' ? offset : content - offset - viewport;
    const isNear = list.items.length === 0 || (viewport > 0 && distanceToEnd <= threshold);
    if (!isNear || (needsRetry && !mayRetry.current)) return;
    if (isBusy.current) isCheckDue.current = true;
    else void load();
  };

  // Only after the new rows have rendered: until then, the end of the list seems as near as before.
  useEffect(() => {
    isBusy.current = false;
    // Not after every load: one that changed nothing would be repeated without end.
    if (isCheckDue.current) checkAgain();
  }, [renderedLoadCount]);

  const loadWhenShort = useEffectEvent(loadNearEnd);
  useEffect(() => {
    let frame = 0;
    const onNextFrame = (callback: () => void) => (frame = requestAnimationFrame(callback));
    // On a slow device measuring takes longer, but also delays the two frames.
    const timer =
      list.items.length === 0
        ? setTimeout(() => loadWhenShort())
        : setTimeout(() => onNextFrame(() => onNextFrame(() => loadWhenShort())), ROW_MEASURING_TIME);
    return () => {
      clearTimeout(timer);
      cancelAnimationFrame(frame);
    };
  }, [list, checkCount]);

  const handleMovement = () => {
    const now = performance.now();
    if (now - lastMovedAt.current > MAX_SCROLL_EVENT_GAP) mayRetry.current = true;
    lastMovedAt.current = now;
    loadNearEnd();
  };

  const scrollProps = {
    scrollEventThrottle: 16,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      scrollState.current = {
        offset: contentOffset.y,
        viewport: layoutMeasurement.height,
        content: contentSize.height,
      };
      handleMovement();
      const maxOffset = Math.max(0, contentSize.height - layoutMeasurement.height);
      if (!list.pageInfo.hasNextPage && end === 'bottom' && contentOffset.y > maxOffset + LIST_END_PULL)
        onListEnd();
    },
    // At the end of the list, an attempt to scroll further causes no scroll events, only these.
    onScrollBeginDrag: handleMovement,
    onWheel: handleMovement,
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      const { height } = nativeEvent.layout;
      // While another page covers the list, it has no height and loads nothing.
      if (scrollState.current.viewport === 0 && height > 0) checkAgain();
      scrollState.current.viewport = height;
    },
    onContentSizeChange(_: number, height: number) {
      // Rows added at the top change the offset, which the list may only report with the next scroll.
      if (end === 'top') scrollState.current.offset += height - scrollState.current.content;
      scrollState.current.content = height;
    },
  };
  return { scrollProps, needsRetry, retry: () => void load() };
}
