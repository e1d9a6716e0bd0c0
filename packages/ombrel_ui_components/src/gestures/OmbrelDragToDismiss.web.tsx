import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { dragDownwards } from './dragDownwards';
import { DISMISS_THRESHOLD, MAX_SHIFT, SENSITIVITY } from './dragToDismiss';
import type { OmbrelDragToDismiss as OnPhones } from './OmbrelDragToDismiss';

export const OmbrelDragToDismiss: typeof OnPhones = ({ onDismiss, children }) => {
  const { height } = useWindowDimensions();
  const getShift = (distance: number) => Math.min(distance * SENSITIVITY, height * MAX_SHIFT);
  const dragOptions = {
    getStyle(distance: number) {
      const shift = getShift(distance);
      const progress = shift / (height * MAX_SHIFT);
      return {
        borderRadius: shift > 0 ? `${7 + 23 * progress}px` : '',
        transform: shift > 0 ? `translateY(${shift}px) scale(${1 - 0.15 * progress})` : '',
      };
    },
    shouldDismiss: (distance: number, speed: number) =>
      getShift(distance) > height * DISMISS_THRESHOLD || speed > 0.8,
    onDismiss,
  };
  return (
    <View
      onPointerDown={(event) => dragDownwards(event, dragOptions)}
      style={[StyleSheet.absoluteFill, styles.area]}
    >
      {children}
    </View>
  );
};

const styles = { area: { overflow: 'hidden', touchAction: 'none' } as ViewStyle };
