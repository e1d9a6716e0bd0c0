import { keyframes } from './keyframes.web';
import type { registerKeyframes as OnPhones } from './registerKeyframes';

export const registerKeyframes: typeof OnPhones = (frames) => {
  keyframes(frames);
  return frames;
};
