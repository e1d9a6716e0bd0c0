import { StyleSheet, type StyleProp, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import type { AnimatedViewStyle } from './AnimatedViewStyle';
import { useLessMotion } from './useLessMotion';

type MovingViewProps = Omit<ViewProps, 'style'> & { style?: StyleProp<AnimatedViewStyle> };

/**
 * A view whose style may contain transitions (`transitionProperty`) and animations (`animationName`). Browsers run
 * these natively, so their first download doesn't need the animation library of the phones.
 */
export function AnimatedView({ style, ...rest }: MovingViewProps) {
  const isLess = useLessMotion();
  return <Animated.View {...rest} style={isLess ? [style, atItsEnd(style)] : style} />;
}

function atItsEnd(style: StyleProp<AnimatedViewStyle>): AnimatedViewStyle {
  const { animationName, animationIterationCount } = StyleSheet.flatten(style) ?? {};
  // An endless animation shows that something is in progress, so it also runs with reduced motion.
  const isStill = animationName && animationIterationCount !== 'infinite';
  return { transitionDuration: 0, ...(isStill && { animationDuration: 0 }) };
}
