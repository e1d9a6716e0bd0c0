import { lockAsync, OrientationLock } from 'expo-screen-orientation';

const standUpright = () => void lockAsync(OrientationLock.PORTRAIT_UP);

// Once there are videos, only their full screen turns.
standUpright();

export const landscape = {
  enter: (_onLeft: () => void) => void lockAsync(OrientationLock.LANDSCAPE),
  leave: standUpright,
};
