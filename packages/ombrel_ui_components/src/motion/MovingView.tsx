import { StyleSheet, type StyleProp, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import type { MovingStyle } from './MovingStyle';
import { useLessMotion } from './useLessMotion';

type MovingViewProps = Omit<ViewProps, 'style'> & { style?: StyleProp<MovingStyle> };

/**
 * A view whose style may hold transitions (`transitionProperty`) and animations (`animationName`). Browsers run these by
 * themselves, so there the first pages get by without the library that phones need for it.
 */
export function MovingView({ style, ...rest }: MovingViewProps) {
  const isLess = useLessMotion();
  return <Animated.View {...rest} style={isLess ? [style, atItsEnd(style)] : style} />;
}

function atItsEnd(style: StyleProp<MovingStyle>): MovingStyle {
  const { animationName, animationIterationCount } = StyleSheet.flatten(style) ?? {};
  // What turns without end says that something is going on, to everybody.
  const isStill = animationName && animationIterationCount !== 'infinite';
  return { transitionDuration: 0, ...(isStill && { animationDuration: 0 }) };
}
