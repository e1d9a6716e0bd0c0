import { useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';

type Props = {
  onSwipeLeft: () => void;
  onSwipeRight?: () => void;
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
    onBegin: ({ absoluteX }) => {
      startX.current = absoluteX;
    },
    onActivate: ({ absoluteX }) => {
      if (absoluteX > startX.current) onSwipeRight?.();
      else onSwipeLeft();
    },
  });
  return (
    <GestureDetector gesture={swipe}>
      <View>{children}</View>
    </GestureDetector>
  );
}
