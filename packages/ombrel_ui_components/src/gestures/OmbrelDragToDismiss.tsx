import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { DISMISS_THRESHOLD, MAX_SHIFT, SENSITIVITY } from './dragToDismiss';

/** Shrinks its content while the user drags it down, and calls `onDismiss` after a long or fast drag. */
export function OmbrelDragToDismiss({ onDismiss, children }: { onDismiss: () => void; children: ReactNode }) {
  const { height } = useWindowDimensions();
  const shift = useSharedValue(0);
  const drag = usePanGesture({
    activeOffsetY: 12,
    failOffsetX: [-20, 20],
    onUpdate: ({ translationY }) => {
      'worklet';
      shift.set(Math.min(Math.max(translationY * SENSITIVITY, 0), height * MAX_SHIFT));
    },
    onDeactivate: ({ velocityY }) => {
      'worklet';
      if (shift.get() > height * DISMISS_THRESHOLD || velocityY > 800) scheduleOnRN(onDismiss);
      else shift.set(withTiming(0, { duration: 200 }));
    },
  });
  const shiftStyle = useAnimatedStyle(() => {
    const progress = shift.get() / (height * MAX_SHIFT);
    return {
      borderRadius: shift.get() > 0 ? 7 + 23 * progress : 0,
      transform: [{ translateY: shift.get() }, { scale: 1 - 0.15 * progress }],
    };
  }, [shift, height]);
  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.clip, shiftStyle]}>{children}</Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ clip: { overflow: 'hidden' } });
