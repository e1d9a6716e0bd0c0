import type { ReactNode } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

type Props = { enabled: boolean; onDismiss: () => void; children: ReactNode };

/** Moves its children down with the finger. A long or fast drag calls `onDismiss`; otherwise they move back. */
export function DragDown({ enabled, onDismiss, children }: Props) {
  const offset = useSharedValue(0);
  const pan = Gesture.Pan()
    .enabled(enabled)
    .activeOffsetY(10)
    .onChange((event) => offset.set(Math.max(0, event.translationY)))
    .onEnd((event) => {
      if (event.translationY > 100 || event.velocityY > 800) scheduleOnRN(onDismiss);
      else offset.set(withTiming(0));
    });
  const dragStyle = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }), [offset]);
  return (
    <GestureDetector gesture={pan}>
      <Animated.View style={[styles.area, dragStyle]}>{children}</Animated.View>
    </GestureDetector>
  );
}

const styles = { area: { flexShrink: 1 } } as const;
