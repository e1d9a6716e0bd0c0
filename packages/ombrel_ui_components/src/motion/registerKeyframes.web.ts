import { keyframesStyle } from './keyframes.web';
import type { registerKeyframes as OnPhones } from './registerKeyframes';

export const registerKeyframes: typeof OnPhones = (frames) => {
  keyframesStyle(frames);
  return frames;
};
