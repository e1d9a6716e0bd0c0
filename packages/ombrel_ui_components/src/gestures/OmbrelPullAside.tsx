import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

type Props = {
  /** How many points of the content are hidden on the right. */
  hiddenWidth: number;
  /** Called on release if the hidden part was fully pulled into view. */
  onPulled?: () => void;
  children: ReactNode;
};

/** Lets the user pull its content to the left. On release, the content moves back. */
export function OmbrelPullAside({ hiddenWidth, onPulled, children }: Props) {
  const shift = useSharedValue(0);
  const pull = usePanGesture({
    activeOffsetX: -10,
    failOffsetX: 10,
    failOffsetY: [-10, 10],
    onUpdate: ({ translationX }) => {
      'worklet';
      shift.set(Math.min(0, Math.max(-hiddenWidth, translationX)));
    },
    onDeactivate: ({ canceled }) => {
      'worklet';
      if (onPulled && !canceled && shift.get() === -hiddenWidth) scheduleOnRN(onPulled);
    },
    onFinalize: () => {
      'worklet';
      shift.set(withTiming(0, { duration: 200 }));
    },
  });
  const shiftStyle = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }), [shift]);
  return (
    <GestureDetector gesture={pull}>
      <Animated.View style={[styles.content, { marginRight: -hiddenWidth }, shiftStyle]}>
        {children}
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
