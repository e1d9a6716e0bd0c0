import { lockAsync, OrientationLock } from 'expo-screen-orientation';

export const landscape = {
  enter: (_onLeft: () => void) => void lockAsync(OrientationLock.LANDSCAPE),
  leave: () => void lockAsync(OrientationLock.PORTRAIT_UP),
};
