import { lockAsync, OrientationLock } from 'expo-screen-orientation';

export const landscape = {
  enter: (_onLeft: () => void) => void lockAsync(OrientationLock.LANDSCAPE),
  /** Android refuses while the app has no window, as when a push starts it unseen. One that comes later is upright. */
  leave: () => void lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {}),
};
