import { View, type PointerEvent, type ViewStyle } from 'react-native';
import { followPointer, swallowNextClick } from './followPointer';
import type { OmbrelSwipeDetector as OnPhones } from './OmbrelSwipeDetector';
import { swipeThreshold } from './swipeThreshold';

/** Doesn't use the gesture library of the phones, which would be a fifth of the first download. */
export const OmbrelSwipeDetector: typeof OnPhones = ({ onSwipeLeft, onSwipeRight, children }) => {
  const onPointerDown = ({ nativeEvent }: PointerEvent) =>
    followPointer(nativeEvent, ({ x, y }) => {
      if (Math.max(Math.abs(x), Math.abs(y)) < swipeThreshold) return true;
      swallowNextClick();
      if (Math.abs(y) < swipeThreshold) (x > 0 ? onSwipeRight : onSwipeLeft)?.();
      return false;
    });
  return (
    <View onPointerDown={onPointerDown} style={styles.area}>
      {children}
    </View>
  );
};

/** The browser handles vertical movements only. */
const styles = { area: { touchAction: 'pan-y' } as ViewStyle };
