import { startTransition, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

interface Listeners {
  onScroll?: (event: ScrollEvent) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/**
 * Browsers are told the end of a scroll a little later. Whoever taps sooner has covered the page by then: it has no size
 * and seems to be at its beginning. So where it stands is told when it shows again.
 */
export function useUncoveredScroll({ onScroll, onLayout }: Listeners) {
  const untold = useRef<ScrollEvent>(undefined);
  const tell = (event: ScrollEvent) => {
    const isCovered = event.nativeEvent.layoutMeasurement.width === 0;
    untold.current = isCovered ? event : undefined;
    if (!isCovered) onScroll?.(event);
  };
  return {
    onScroll: tell,
    onLayout(event: LayoutChangeEvent) {
      onLayout?.(event);
      // In a browser an event reads the place only when it is asked.
      if (untold.current) tell(untold.current);
    },
  };
}

/** The same, and what a scroll brings near is drawn in small steps, which leave room for the finger. */
export const usePatientScroll = ({ onScroll, onLayout }: Listeners) =>
  useUncoveredScroll({ onScroll: (event) => startTransition(() => onScroll?.(event)), onLayout });
