import type { ReactNode } from 'react';
import { View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';

type Props = {
  /** Points to the right of where the drag began. */ onDrag: (distance: number) => void;
  onEnd: () => void;
  children: ReactNode;
};

/** Follows a finger sideways; up and down belongs to the list around it. */
export function OmbrelDragListener({ onDrag, onEnd, children }: Props) {
  const drag = usePanGesture({
    runOnJS: true,
    activeOffsetX: [-10, 10],
    failOffsetY: [-10, 10],
    onUpdate: ({ translationX }) => onDrag(translationX),
    onFinalize: onEnd,
  });
  return (
    <GestureDetector gesture={drag}>
      <View>{children}</View>
    </GestureDetector>
  );
}
