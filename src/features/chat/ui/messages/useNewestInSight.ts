import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState, type RefObject } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { ChatMessageListItem } from '../../domain/messageRows';

/** Whoever is this close to the newest message is reading along. */
const near = 60;

/**
 * Keeps the newest message in sight for whoever reads along, however fast they come, and shows their own to those who
 * write from further up.
 */
export function useNewestInSight<Entry>(
  list: RefObject<FlashListRef<Entry> | null>,
  newest: ChatMessageListItem | undefined,
) {
  const [isAway, setIsAway] = useState(false);
  const readsAlong = useRef(true);
  const offset = useRef(0);
  const lastCame = useRef(0);
  const seen = useRef(newest?.key);

  const show = (animated = true) => {
    readsAlong.current = true;
    list.current?.scrollToEnd({ animated });
  };
  const follow = () => {
    if (readsAlong.current) list.current?.scrollToEnd({ animated: false });
  };

  useEffect(() => {
    if (newest?.key === seen.current) return;
    seen.current = newest?.key;
    const isWrittenHere = newest?.message.id === '';
    if (!readsAlong.current && !isWrittenHere) return;
    const now = Date.now();
    // In a quick exchange one glide wouldn't end before the next.
    show(now - lastCame.current > 500);
    lastCame.current = now;
  });

  return {
    isAway,
    showNewest: () => show(),
    follow,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
      // Only people move upwards: on its way to the newest message the list is away from it, too.
      if (left < near) readsAlong.current = true;
      else if (contentOffset.y < offset.current) readsAlong.current = false;
      offset.current = contentOffset.y;
      setIsAway(left > layoutMeasurement.height / 2);
    },
  };
}
