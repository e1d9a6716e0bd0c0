import { lockAsync, OrientationLock } from 'expo-screen-orientation';

export const landscape = {
  enter: (_onExit: () => void) => void lockAsync(OrientationLock.LANDSCAPE),
  /**
   * Android rejects this while the app has no window, for example when a push notification starts it in the background.
   * A window that opens later is in portrait anyway.
   */
  leave: () => void lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {}),
};
