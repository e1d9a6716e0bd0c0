import type { ViewStyle } from 'react-native';

/**
 * Frames of an animation that a browser is told of when the code loads. One that it first hears of as it plays would let it
 * look at the styles of the whole page again.
 */
export const knownFrames = <Frames extends Record<string, ViewStyle>>(frames: Frames): Frames => frames;
