import { startTransition, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

interface Listeners {
  onScroll?: (event: ScrollEvent) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/**
 * Holds back the scroll events of a covered list until it is visible again. Browsers report the end of a scroll with a
 * delay: if a tap has opened another page in the meantime, the list has no size and its offset reads as 0.
 */
export function useScrollWhileVisible({ onScroll, onLayout }: Listeners) {
  const heldBackEvent = useRef<ScrollEvent>(undefined);
  const handleScroll = (event: ScrollEvent) => {
    const isCovered = event.nativeEvent.layoutMeasurement.width === 0;
    heldBackEvent.current = isCovered ? event : undefined;
    if (!isCovered) onScroll?.(event);
  };
  return {
    onScroll: handleScroll,
    onLayout(event: LayoutChangeEvent) {
      onLayout?.(event);
      // In browsers, the event reads the offset on access, so the stored event now has the correct offset.
      if (heldBackEvent.current) handleScroll(heldBackEvent.current);
    },
  };
}

/** Like `useScrollWhileVisible`, but handles scroll events in a transition, so that rendering doesn't block input. */
export const useNonBlockingScroll = ({ onScroll, onLayout }: Listeners) =>
  useScrollWhileVisible({ onScroll: (event) => startTransition(() => onScroll?.(event)), onLayout });
