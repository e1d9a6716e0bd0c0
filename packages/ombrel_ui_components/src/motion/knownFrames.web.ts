import { keyframes } from './keyframes.web';
import type { knownFrames as OnPhones } from './knownFrames';

export const knownFrames: typeof OnPhones = (frames) => {
  keyframes(frames);
  return frames;
};
