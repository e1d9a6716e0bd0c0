import { StyleSheet, type ViewStyle } from 'react-native';
import type { AnimatedViewStyle } from './AnimatedViewStyle';

type Frames = NonNullable<AnimatedViewStyle['animationName']>;

const known = new WeakMap<Frames, ViewStyle>();

/** Returns a style that plays the keyframes. Adds them to the page's style sheet on the first call only. */
export function keyframes(frames: Frames): ViewStyle {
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
