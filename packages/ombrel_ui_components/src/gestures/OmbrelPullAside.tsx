import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

type Props = {
  /** How many points of the content are hidden on the right. */
  hidden: number;
  /** Called on release if the hidden part was fully pulled into view. */
  onPulled?: () => void;
  children: ReactNode;
};

/** Lets the user pull its content to the left. On release, the content moves back. */
export function OmbrelPullAside({ hidden, onPulled, children }: Props) {
  const shift = useSharedValue(0);
  const pull = usePanGesture({
    activeOffsetX: -10,
    failOffsetX: 10,
    failOffsetY: [-10, 10],
    onUpdate: ({ translationX }) => {
      'worklet';
      shift.set(Math.min(0, Math.max(-hidden, translationX)));
    },
    onDeactivate: ({ canceled }) => {
      'worklet';
      if (onPulled && !canceled && shift.get() === -hidden) scheduleOnRN(onPulled);
    },
    onFinalize: () => {
      'worklet';
      shift.set(withTiming(0, { duration: 200 }));
    },
  });
  const pulled = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }), [shift]);
  return (
    <GestureDetector gesture={pull}>
      <Animated.View style={[styles.content, { marginRight: -hidden }, pulled]}>{children}</Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
