import { StyleSheet, type ViewStyle } from 'react-native';
import type { AnimatedViewStyle } from './AnimatedViewStyle';

type Frames = NonNullable<AnimatedViewStyle['animationName']>;

const styleCache = new WeakMap<Frames, ViewStyle>();

/** Returns a style that plays the keyframes. Adds them to the page's style sheet on the first call only. */
export function keyframesStyle(frames: Frames): ViewStyle {
  const cachedStyle = styleCache.get(frames);
  if (cachedStyle) return cachedStyle;
  const animationKeyframes = Object.fromEntries(
    Object.entries(frames).map(([offset, frame]) => [
      offset,
      { ...frame, transform: toCssTransform(frame.transform) },
    ]),
  );
  const { animation } = StyleSheet.create({ animation: { animationKeyframes } as ViewStyle });
  styleCache.set(frames, animation);
  return animation;
}

const toCssTransform = (transform: ViewStyle['transform']) =>
  typeof transform === 'string'
    ? transform
    : transform
        ?.flatMap((step) => Object.entries(step ?? {}))
        .map(([name, value]) => `${name}(${value}${isLength(name, value) ? 'px' : ''})`)
        .join(' ');

const isLength = (name: string, value: unknown) => typeof value === 'number' && name.startsWith('translate');
