import { useRef, type ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';

type Props = {
  onSwipeLeft: () => void;
  onSwipeRight: () => void;
  /** Points of sideways movement that make a swipe; as much up or down first makes none. */
  threshold?: number;
  children: ReactNode;
};

/** Tells at most one swipe for each drag. */
export function OmbrelSwipeDetector({ onSwipeLeft, onSwipeRight, threshold = 20, children }: Props) {
  // Not every platform counts the way up to the threshold into the gesture's own translation.
  const startX = useRef(0);
  const swipe = usePanGesture({
    runOnJS: true,
    activeOffsetX: [-threshold, threshold],
    failOffsetY: [-threshold, threshold],
    onBegin: ({ absoluteX, absoluteY }) => {
      startX.current = absoluteX;
      if (Platform.OS === 'web') swallowClickAfterDrag(absoluteX, absoluteY, threshold);
    },
    onActivate: ({ absoluteX }) => {
      if (absoluteX > startX.current) onSwipeRight();
      else onSwipeLeft();
    },
  });
  return (
    <GestureDetector gesture={swipe}>
      <View>{children}</View>
    </GestureDetector>
  );
}

/** Browsers take the end of a drag with the mouse for a click on what lay under its start. */
function swallowClickAfterDrag(x: number, y: number, threshold: number) {
  const over = new AbortController();
  const swallow = (event: Event) => event.stopPropagation();
  const decide = (end: PointerEvent) => {
    over.abort();
    if (Math.hypot(end.clientX - x, end.clientY - y) < threshold) return;
    window.addEventListener('click', swallow, true);
    setTimeout(() => window.removeEventListener('click', swallow, true));
  };
  const listening = { capture: true, signal: over.signal };
  window.addEventListener('pointerup', decide, listening);
  window.addEventListener('pointercancel', () => over.abort(), listening);
}
