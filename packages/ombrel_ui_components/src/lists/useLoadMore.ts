import { useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useUiListEnd, useUiLog } from '../OmbrelUiProvider';

/** What has been loaded of a list that comes in pages. The app's `PaginatedList` fits. */
export type PagedItems<Item> = {
  readonly items: readonly Item[];
  readonly pageInfo: { readonly lastId: string; readonly hasNextPage: boolean };
};

type Options = {
  list: PagedItems<unknown>;
  onLoadMore?: () => Promise<unknown>;
  /** Asks this many points before the end comes into view. */
  threshold?: number;
  /** Where more comes in: talk grows upwards into the past. */
  end?: 'bottom' | 'top';
};

/** Scroll events closer together than this belong to one movement. */
const SAME_MOVEMENT = 250;

/** How far a list can be pulled past its last row before that means something. */
const PULLED_PAST = 50;

const notLaidOut = -1;

/** By then a list has told the height that its new rows give it. */
const ROWS_ARE_MEASURED = 100;

/**
 * Asks for the next page when the end of a list comes near: also when the list is shorter than its view, and one at a
 * time. After a page that failed or brought nothing it asks again with the next movement, or when `retry` is tapped.
 */
export function useLoadMore({ list, onLoadMore, threshold = 300, end = 'bottom' }: Options) {
  const [isLoading, setIsLoading] = useState(false);
  const [ended, setEnded] = useState<{ before: PagedItems<unknown> }>();
  // Where rows are drawn in small steps they come after the load has ended. Until then it would look as if it had failed.
  const lastLoad = useDeferredValue(ended);
  // Below another page a list has no room, and asks for nothing.
  const [timesCovered, setTimesCovered] = useState(0);
  const isStuck = !isLoading && lastLoad !== undefined && endsAlike(lastLoad.before, list);

  const log = useUiLog();
  const tellListEnd = useUiListEnd();
  const isBusy = useRef(false);
  const mayRetry = useRef(false);
  const lastMoved = useRef(0);
  const room = useRef({ offset: 0, view: notLaidOut, content: 0 });

  const load = async () => {
    if (isBusy.current || !onLoadMore || !list.pageInfo.hasNextPage) return;
    isBusy.current = true;
    mayRetry.current = false;
    setIsLoading(true);
    try {
      await onLoadMore();
    } catch (error) {
      log('loading the next page', error);
    }
    setIsLoading(false);
    setEnded({ before: list });
  };

  const loadNearEnd = () => {
    const { offset, view, content } = room.current;
    const left = end === 'top' ? offset : content - offset - view;
    const isNear = list.items.length === 0 || (view > 0 && left <= threshold);
    if (isNear && (!isStuck || mayRetry.current)) void load();
  };

  // Not before the new rows are drawn: until then the end looks as near as it was.
  useEffect(() => {
    isBusy.current = false;
  }, [lastLoad]);

  const loadWhenShort = useEffectEvent(loadNearEnd);
  useEffect(() => {
    let frame = 0;
    const next = (then: () => void) => (frame = requestAnimationFrame(then));
    // On a slow machine it takes longer, but then the frames wait for it as well.
    const wait =
      list.items.length === 0
        ? setTimeout(() => loadWhenShort())
        : setTimeout(() => next(() => next(() => loadWhenShort())), ROWS_ARE_MEASURED);
    return () => {
      clearTimeout(wait);
      cancelAnimationFrame(frame);
    };
  }, [list, lastLoad, timesCovered]);

  const moved = () => {
    const now = performance.now();
    if (now - lastMoved.current > SAME_MOVEMENT) mayRetry.current = true;
    lastMoved.current = now;
    loadNearEnd();
  };

  const scrollProps = {
    scrollEventThrottle: 16,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      room.current = {
        offset: contentOffset.y,
        view: layoutMeasurement.height,
        content: contentSize.height,
      };
      moved();
      const furthest = Math.max(0, contentSize.height - layoutMeasurement.height);
      if (!list.pageInfo.hasNextPage && end === 'bottom' && contentOffset.y > furthest + PULLED_PAST)
        tellListEnd();
    },
    // At the very end nothing scrolls any more, but people try.
    onScrollBeginDrag: moved,
    onWheel: moved,
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      const { height } = nativeEvent.layout;
      if (room.current.view === 0 && height > 0) setTimesCovered((before) => before + 1);
      room.current.view = height;
    },
    onContentSizeChange(_: number, height: number) {
      // What came in on top moved the rest down, and a list may tell of that only with the next scroll.
      if (end === 'top') room.current.offset += height - room.current.content;
      room.current.content = height;
    },
  };
  return { scrollProps, isStuck, retry: () => void load() };
}

function endsAlike(before: PagedItems<unknown>, now: PagedItems<unknown>) {
  return before.items === now.items && before.pageInfo.lastId === now.pageInfo.lastId;
}
