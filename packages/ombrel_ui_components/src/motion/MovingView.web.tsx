import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

type Frame = ViewStyle & { transform?: Record<string, string | number>[] };
type Frames = Record<string, Frame>;

interface Motion {
  animationName?: Frames;
  animationDuration?: number;
  transitionProperty?: string | string[];
  transitionDuration?: number;
}

export function MovingView({ style, ...rest }: ViewProps) {
  const { animationName, animationDuration, transitionProperty, transitionDuration, ...still } =
    StyleSheet.flatten(style) as ViewStyle & Motion;
  const motion = {
    animationDuration: animationDuration && `${animationDuration}ms`,
    transitionProperty: transitionProperty && [transitionProperty].flat().map(hyphenate).join(),
    transitionDuration: transitionDuration && `${transitionDuration}ms`,
  } as ViewStyle;
  return <View {...rest} style={[still, motion, animationName && keyframes(animationName)]} />;
}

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

const asText = (transform: Frame['transform']) =>
  transform
    ?.flatMap((step) => Object.entries(step))
    .map(
      ([name, value]) =>
        `${name}(${typeof value === 'number' && name.startsWith('translate') ? `${value}px` : value})`,
    )
    .join(' ');

const hyphenate = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
