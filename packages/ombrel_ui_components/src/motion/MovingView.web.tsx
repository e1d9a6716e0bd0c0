import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { MovingStyle } from './MovingStyle';
import type { MovingView as OnPhones } from './MovingView';

type Frames = NonNullable<MovingStyle['animationName']>;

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
  return <View {...rest} style={[still, motion, animationName && keyframes(animationName)]} />;
};
/** The page sets `--motion` to 0 for people who have asked their device for less of it. */
const lasting = (milliseconds: number) => `calc(${milliseconds}ms * var(--motion, 1))`;

const known = new WeakMap<Frames, ViewStyle>();

/** The style that a browser plays the frames by; written into the page once. */
function keyframes(frames: Frames): ViewStyle {
  const before = known.get(frames);
  if (before) return before;
  const animationKeyframes = Object.fromEntries(
    Object.entries(frames).map(([at, frame]) => [at, { ...frame, transform: asText(frame.transform) }]),
  );
  const { moving } = StyleSheet.create({ moving: { animationKeyframes } as ViewStyle });
  known.set(frames, moving);
  return moving;
}

const asText = (transform: ViewStyle['transform']) =>
  typeof transform === 'string'
    ? transform
    : transform
        ?.flatMap((step) => Object.entries(step ?? {}))
        .map(([name, value]) => `${name}(${value}${isLength(name, value) ? 'px' : ''})`)
        .join(' ');

const isLength = (name: string, value: unknown) => typeof value === 'number' && name.startsWith('translate');

const hyphenate = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
