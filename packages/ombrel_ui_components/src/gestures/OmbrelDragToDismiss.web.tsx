import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { dragDownwards } from './dragDownwards';
import { DISMISSED_AT, FURTHEST, SENSITIVITY } from './dragToDismiss';
import type { OmbrelDragToDismiss as OnPhones } from './OmbrelDragToDismiss';

export const OmbrelDragToDismiss: typeof OnPhones = ({ onDismiss, children }) => {
  const { height } = useWindowDimensions();
  const shiftOf = (distance: number) => Math.min(distance * SENSITIVITY, height * FURTHEST);
  const dragged = {
    look(distance: number) {
      const shift = shiftOf(distance);
      const done = shift / (height * FURTHEST);
      return {
        borderRadius: shift > 0 ? `${7 + 23 * done}px` : '',
        transform: shift > 0 ? `translateY(${shift}px) scale(${1 - 0.15 * done})` : '',
      };
    },
    isEnough: (distance: number, speed: number) => shiftOf(distance) > height * DISMISSED_AT || speed > 0.8,
    onDismiss,
  };
  return (
    <View
      onPointerDown={(down) => dragDownwards(down, dragged)}
      style={[StyleSheet.absoluteFill, styles.area]}
    >
      {children}
    </View>
  );
};

const styles = { area: { overflow: 'hidden', touchAction: 'none' } as ViewStyle };
