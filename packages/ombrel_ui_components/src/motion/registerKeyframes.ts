import type { ViewStyle } from 'react-native';

/**
 * In browsers, adds an animation's keyframes to the page's style sheet when the module loads. Adding them when the
 * animation first plays would recalculate the styles of the whole page.
 */
export const registerKeyframes = <Frames extends Record<string, ViewStyle>>(frames: Frames): Frames => frames;
