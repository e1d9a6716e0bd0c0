import { StyleSheet, type StyleProp, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import type { AnimatedViewStyle } from './AnimatedViewStyle';
import { usePrefersReducedMotion } from './usePrefersReducedMotion';

type AnimatedViewProps = Omit<ViewProps, 'style'> & { style?: StyleProp<AnimatedViewStyle> };

/**
 * A view whose style may contain transitions (`transitionProperty`) and animations (`animationName`). Browsers run
 * these natively, so their first download doesn't need the animation library of the phones.
 */
export function AnimatedView({ style, ...rest }: AnimatedViewProps) {
  const prefersReducedMotion = usePrefersReducedMotion();
  return <Animated.View {...rest} style={prefersReducedMotion ? [style, withoutMotion(style)] : style} />;
}

function withoutMotion(style: StyleProp<AnimatedViewStyle>): AnimatedViewStyle {
  const { animationName, animationIterationCount } = StyleSheet.flatten(style) ?? {};
  // An endless animation shows that something is in progress, so it also runs with reduced motion.
  const hasFiniteAnimation = animationName && animationIterationCount !== 'infinite';
  return { transitionDuration: 0, ...(hasFiniteAnimation && { animationDuration: 0 }) };
}
