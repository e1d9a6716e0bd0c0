import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/**
 * Keeps the rows of a list where they are when the content above the list grows, so that a quick tap hits the right
 * row. Scrolls the list by the same distance.
 */
export function useRowsInPlace<Item>({ hasGrown }: { hasGrown: boolean }) {
  const listRef = useRef<FlashListRef<Item>>(null);
  const top = useRef<number>(undefined);
  /** The largest height of the list so far, which it had before the content above it grew. */
  const [fullHeight, setFullHeight] = useState(0);
  /** For the view that contains only the list and what is below it. */
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // In browsers, a covered page has no size.
    if (layout.height === 0) return;
    const listHeight = listRef.current?.getWindowSize().height ?? 0;
    setFullHeight((before) => Math.max(before, listHeight));
    const shift = layout.y - (top.current ?? layout.y);
    top.current = layout.y;
    if (!listRef.current || shift === 0) return;
    const offset = listRef.current.getAbsoluteLastScrollOffset() + shift;
    // If the event arrives during a render, the list can't scroll yet.
    queueMicrotask(() => listRef.current?.scrollToOffset({ offset, animated: false }));
  };
  // A short list, or one that is still rendering, could not scroll otherwise.
  const contentContainerStyle = { minHeight: hasGrown ? fullHeight : undefined };
  // `minHeight` leaves free space below a few rows. With a smaller threshold, the next page wouldn't load then.
  const loadMoreThreshold = fullHeight;
  return { listProps: { listRef, contentContainerStyle, loadMoreThreshold }, onLayout };
}
