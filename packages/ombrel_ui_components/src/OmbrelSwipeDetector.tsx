import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

type Props = {
  onSwipeLeft: () => void;
  onSwipeRight: () => void;
  /** Points of sideways movement that make a swipe; as much up or down first makes none. */
  threshold?: number;
  children: ReactNode;
};

/** Tells at most one swipe for each drag. */
export function OmbrelSwipeDetector({ onSwipeLeft, onSwipeRight, threshold = 20, children }: Props) {
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-threshold, threshold])
    .failOffsetY([-threshold, threshold])
    .onStart(({ translationX }) => (translationX > 0 ? onSwipeRight() : onSwipeLeft()));
  return (
    <GestureDetector gesture={swipe}>
      <View>{children}</View>
    </GestureDetector>
  );
}
