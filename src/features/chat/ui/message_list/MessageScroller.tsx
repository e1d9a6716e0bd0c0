import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useImperativeHandle, useRef, type ReactElement, type ReactNode, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { FlashList } from 'ombrel_ui_components/src/lists/FlashList';
import type { useLoadMore } from 'ombrel_ui_components/src/lists/useLoadMore';
import { nearNewestDistance } from './nearNewestDistance';
import type { ChatEntry } from './addDayHeadings';

interface MessageScrollerProps {
  /** Oldest first. */
  entries: readonly ChatEntry[];
  /** Must render exactly one view. */
  renderEntry: (entry: ChatEntry) => ReactElement;
  /** Shown above the oldest message. */
  top: ReactElement;
  scrollProps: ReturnType<typeof useLoadMore>['scrollProps'];
  /** Called with true if the newest message is far out of view. */
  onFarFromNewest: (isFar: boolean) => void;
  /** Shown on top of the messages. Must position itself. */
  corner: ReactNode;
  ref?: Ref<{ showNewest: () => void }>;
}

/**
 * The scrolling list of messages. At the bottom, it scrolls to each new message, however fast they arrive. Further up,
 * it keeps the scroll position.
 */
export function MessageScroller(props: MessageScrollerProps) {
  const { entries, renderEntry, top, scrollProps, onFarFromNewest, corner, ref } = props;
  const list = useRef<FlashListRef<ChatEntry>>(null);
  const staysAtNewest = useRef(true);
  const lastOffset = useRef(0);
  const lastArrivalTime = useRef(0);

  const showNewest = (animated: boolean) => {
    staysAtNewest.current = true;
    list.current?.scrollToEnd({ animated });
  };
  const scrollIfAtNewest = () => {
    if (staysAtNewest.current) showNewest(false);
  };
  useImperativeHandle(ref, () => ({ showNewest: () => showNewest(true) }));

  const newest = entries.at(-1)?.key;
  useEffect(() => {
    if (!staysAtNewest.current) return;
    const now = performance.now();
    // When messages arrive quickly, animations wouldn't finish in time.
    list.current?.scrollToEnd({ animated: now - lastArrivalTime.current > 500 });
    lastArrivalTime.current = now;
  }, [newest]);

  return (
    <>
      <FlashList
        ref={list}
        data={entries}
        keyExtractor={({ key }) => key}
        getItemType={(entry) => ('day' in entry ? 'day' : 'message')}
        renderItem={({ item }) => renderEntry(item)}
        maintainVisibleContentPosition={startAtNewest}
        {...scrollProps}
        onScroll={(event) => {
          scrollProps.onScroll(event);
          const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
          const distanceToEnd = contentSize.height - contentOffset.y - layoutMeasurement.height;
          // Unset this only when the list scrolls up, which only the user does. A large distance alone doesn't show
          // that: the distance is also large while the list scrolls down to a new message.
          if (distanceToEnd < nearNewestDistance) staysAtNewest.current = true;
          else if (contentOffset.y < lastOffset.current) staysAtNewest.current = false;
          lastOffset.current = contentOffset.y;
          onFarFromNewest(distanceToEnd > layoutMeasurement.height / 2);
        }}
        onContentSizeChange={(width, height) => {
          scrollProps.onContentSizeChange(width, height);
          scrollIfAtNewest();
        }}
        onLayout={(event) => {
          scrollProps.onLayout(event);
          scrollIfAtNewest();
        }}
        keyboardDismissMode="interactive"
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={top}
        contentContainerStyle={styles.content}
      />
      {corner}
    </>
  );
}

const startAtNewest = { startRenderingFromBottom: true };

const styles = StyleSheet.create({ content: { paddingBottom: 25 } });
