import { StyleSheet, View, type ViewStyle } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { keyframesStyle } from './keyframes.web';
import type { AnimatedViewStyle } from './AnimatedViewStyle';
import type { AnimatedView as OnPhones } from './AnimatedView';

export const AnimatedView: typeof OnPhones = ({ style, ...rest }) => {
  const { animationName, animationDuration, transitionProperty, transitionDuration, ...staticStyle } =
    StyleSheet.flatten(style) as AnimatedViewStyle;
  // An endless animation shows that something is in progress, so it also runs with reduced motion.
  const isEndless = staticStyle.animationIterationCount === 'infinite';
  const motion = {
    animationDuration:
      animationDuration && (isEndless ? `${animationDuration}ms` : reducibleDuration(animationDuration)),
    transitionProperty: transitionProperty && [transitionProperty].flat().map(hyphenate).join(),
    transitionDuration: transitionDuration && reducibleDuration(transitionDuration),
  } as ViewStyle;
  const Box = rest.onLayout ? View : PlainView;
  return <Box {...rest} style={[staticStyle, motion, animationName && keyframesStyle(animationName)]} />;
};
/** The page sets `--motion` to 0 if the user prefers reduced motion. */
const reducibleDuration = (milliseconds: number) => `calc(${milliseconds}ms * var(--motion, 1))`;

const hyphenate = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
