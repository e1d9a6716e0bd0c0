import { View, type ViewStyle } from 'react-native';
import { dragDownwards } from 'ombrel_ui_components/src/gestures/dragDownwards';
import type { DragDown as OnPhones } from './DragDown';

export const DragDown: typeof OnPhones = ({ enabled, onDismiss, children }) => {
  const dragOptions = {
    getStyle: (distance: number) => ({ transform: distance ? `translateY(${distance}px)` : '' }),
    shouldDismiss: (distance: number, speed: number) => distance > 100 || speed > 0.8,
    onDismiss,
  };
  return (
    <View
      onPointerDown={enabled ? (event) => dragDownwards(event, dragOptions) : undefined}
      style={[styles.area, enabled && styles.draggable]}
    >
      {children}
    </View>
  );
};

const styles = {
  area: { flexShrink: 1 },
  /** Scroll views inside still scroll. */
  draggable: { touchAction: 'none' } as ViewStyle,
};
