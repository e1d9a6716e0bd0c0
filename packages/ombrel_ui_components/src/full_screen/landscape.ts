import { lockAsync, OrientationLock } from 'expo-screen-orientation';

export const landscape = {
  enter: (_onLeft: () => void) => void lockAsync(OrientationLock.LANDSCAPE),
  /** Android rejects this while the app has no window, for example after a push. A later window is upright anyway. */
  leave: () => void lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {}),
};
