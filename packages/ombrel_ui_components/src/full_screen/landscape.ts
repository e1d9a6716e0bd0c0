import { lockAsync, OrientationLock } from 'expo-screen-orientation';

/** The app stands upright, but for what is better seen wide. */
export const landscape = {
  enter: (_onLeft: () => void) => void lockAsync(OrientationLock.LANDSCAPE),
  leave: () => void lockAsync(OrientationLock.PORTRAIT_UP),
};
