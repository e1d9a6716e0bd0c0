import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useImperativeHandle, useRef, type ReactElement, type ReactNode, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { FlashList } from 'ombrel_ui_components/src/lists/FlashList';
import type { useLoadMore } from 'ombrel_ui_components/src/lists/useLoadMore';
import { nearNewest } from './nearNewest';
import type { ChatEntry } from './withDays';

interface MessageScrollerProps {
  /** Oldest first. */
  entries: readonly ChatEntry[];
  /** Draws exactly one view. */
  renderEntry: (entry: ChatEntry) => ReactElement;
  /** Stands above the oldest. */
  top: ReactElement;
  scrollProps: ReturnType<typeof useLoadMore>['scrollProps'];
  /** Told whether the newest message is out of sight. */
  onAway: (isAway: boolean) => void;
  /** Lies over the messages and places itself. */
  corner: ReactNode;
  ref?: Ref<{ showNewest: () => void }>;
}

/**
 * Scrolls through the messages of a chat. Whoever reads along sees each new one, however fast they come; whoever reads
 * further up keeps their place.
 */
export function MessageScroller(props: MessageScrollerProps) {
  const { entries, renderEntry, top, scrollProps, onAway, corner, ref } = props;
  const list = useRef<FlashListRef<ChatEntry>>(null);
  const readsAlong = useRef(true);
  const offset = useRef(0);
  const lastCame = useRef(0);

  const showNewest = (animated: boolean) => {
    readsAlong.current = true;
    list.current?.scrollToEnd({ animated });
  };
  const follow = () => {
    if (readsAlong.current) showNewest(false);
  };
  useImperativeHandle(ref, () => ({ showNewest: () => showNewest(true) }));

  const newest = entries.at(-1)?.key;
  useEffect(() => {
    if (!readsAlong.current) return;
    const now = performance.now();
    // In a quick exchange one glide wouldn't end before the next.
    list.current?.scrollToEnd({ animated: now - lastCame.current > 500 });
    lastCame.current = now;
  }, [newest]);

  return (
    <>
      <FlashList
        ref={list}
        data={entries}
        keyExtractor={({ key }) => key}
        getItemType={(entry) => ('day' in entry ? 'day' : 'message')}
        renderItem={({ item }) => renderEntry(item)}
        maintainVisibleContentPosition={startingAtNewest}
        {...scrollProps}
        onScroll={(event) => {
          scrollProps.onScroll(event);
          const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
          const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
          // Only people move upwards: on its way to the newest message the list is away from it, too.
          if (left < nearNewest) readsAlong.current = true;
          else if (contentOffset.y < offset.current) readsAlong.current = false;
          offset.current = contentOffset.y;
          onAway(left > layoutMeasurement.height / 2);
        }}
        onContentSizeChange={(width, height) => {
          scrollProps.onContentSizeChange(width, height);
          follow();
        }}
        onLayout={(event) => {
          scrollProps.onLayout(event);
          follow();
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

const startingAtNewest = { startRenderingFromBottom: true };

const styles = StyleSheet.create({ content: { paddingBottom: 25 } });
