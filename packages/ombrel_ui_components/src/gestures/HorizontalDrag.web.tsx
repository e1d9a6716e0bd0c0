import { View, type PointerEvent, type ViewStyle } from 'react-native';
import { followPointer, swallowNextClick } from './followPointer';
import type { HorizontalDrag as OnPhones } from './HorizontalDrag';

export const HorizontalDrag: typeof OnPhones = ({ onPoint, onDragStart, onDragEnd, children }) => {
  const onPointerDown = ({ nativeEvent, currentTarget }: PointerEvent) => {
    const { left } = (currentTarget as unknown as HTMLElement).getBoundingClientRect();
    const startX = nativeEvent.clientX - left;
    let isDragged = false;
    followPointer(
      nativeEvent,
      ({ x, y }) => {
        if (!isDragged && Math.abs(y) >= 12) return false;
        if (!isDragged && Math.abs(x) < 3) return true;
        if (!isDragged) {
          swallowNextClick();
          onDragStart?.();
        }
        isDragged = true;
        onPoint(startX + x);
        return true;
      },
      (isReleased) => {
        if (isDragged) onDragEnd?.();
        else if (isReleased) onPoint(startX);
      },
    );
  };
  return (
    <View onPointerDown={onPointerDown} style={styles.area}>
      {children}
    </View>
  );
};

const styles = { area: { touchAction: 'pan-y' } as ViewStyle };
