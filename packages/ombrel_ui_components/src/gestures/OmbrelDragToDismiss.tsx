import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { DISMISSED_AT, FURTHEST, SENSITIVITY } from './dragToDismiss';

/** Shrinks as it is dragged down, and is dismissed when it was dragged far or fast enough. */
export function OmbrelDragToDismiss({ onDismiss, children }: { onDismiss: () => void; children: ReactNode }) {
  const { height } = useWindowDimensions();
  const shift = useSharedValue(0);
  const drag = usePanGesture({
    activeOffsetY: 12,
    failOffsetX: [-20, 20],
    onUpdate: ({ translationY }) => {
      'worklet';
      shift.set(Math.min(Math.max(translationY * SENSITIVITY, 0), height * FURTHEST));
    },
    onDeactivate: ({ velocityY }) => {
      'worklet';
      if (shift.get() > height * DISMISSED_AT || velocityY > 800) scheduleOnRN(onDismiss);
      else shift.set(withTiming(0, { duration: 200 }));
    },
  });
  const moved = useAnimatedStyle(() => {
    const done = shift.get() / (height * FURTHEST);
    return {
      borderRadius: shift.get() > 0 ? 7 + 23 * done : 0,
      transform: [{ translateY: shift.get() }, { scale: 1 - 0.15 * done }],
    };
  }, [shift, height]);
  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.clip, moved]}>{children}</Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ clip: { overflow: 'hidden' } });
