import { StyleSheet, View, type ViewStyle } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { keyframes } from './keyframes.web';
import type { MovingStyle } from './MovingStyle';
import type { MovingView as OnPhones } from './MovingView';

export const MovingView: typeof OnPhones = ({ style, ...rest }) => {
  const { animationName, animationDuration, transitionProperty, transitionDuration, ...still } =
    StyleSheet.flatten(style) as MovingStyle;
  // What turns without end says that something is going on, to everybody.
  const isEndless = still.animationIterationCount === 'infinite';
  const motion = {
    animationDuration:
      animationDuration && (isEndless ? `${animationDuration}ms` : lasting(animationDuration)),
    transitionProperty: transitionProperty && [transitionProperty].flat().map(hyphenate).join(),
    transitionDuration: transitionDuration && lasting(transitionDuration),
  } as ViewStyle;
  const Box = rest.onLayout ? View : PlainView;
  return <Box {...rest} style={[still, motion, animationName && keyframes(animationName)]} />;
};
/** The page sets `--motion` to 0 for people who have asked their device for less of it. */
const lasting = (milliseconds: number) => `calc(${milliseconds}ms * var(--motion, 1))`;

const hyphenate = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
