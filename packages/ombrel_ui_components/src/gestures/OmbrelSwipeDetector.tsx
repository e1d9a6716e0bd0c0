import { useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { swipeThreshold } from './swipeThreshold';

type Props = {
  onSwipeLeft: () => void;
  onSwipeRight?: () => void;
  children: ReactNode;
};

/** Reports at most one swipe per drag. */
export function OmbrelSwipeDetector({ onSwipeLeft, onSwipeRight, children }: Props) {
  // Needed because on some platforms the gesture's translation starts only at the threshold.
  const startX = useRef(0);
  const swipe = usePanGesture({
    runOnJS: true,
    activeOffsetX: [-swipeThreshold, swipeThreshold],
    failOffsetY: [-swipeThreshold, swipeThreshold],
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
