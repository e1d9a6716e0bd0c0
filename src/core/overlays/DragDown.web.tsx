import { View, type PointerEvent, type ViewStyle } from 'react-native';
import { followPointer, swallowNextClick } from 'ombrel_ui_components/src/gestures/followPointer';
import type { DragDown as OnPhones } from './DragDown';

export const DragDown: typeof OnPhones = ({ enabled, onDismiss, children }) => {
  const follow = ({ nativeEvent, currentTarget, target }: PointerEvent) => {
    const panel = currentTarget as unknown as HTMLElement;
    // There the mouse chooses text.
    const isField = (target as unknown as HTMLElement).matches('input, textarea');
    if (isField && nativeEvent.pointerType === 'mouse') return;
    const startedAt = Date.now();
    let offset = 0;
    let isDragged = false;
    followPointer(
      nativeEvent,
      ({ x, y }) => {
        if (!isDragged && Math.max(Math.abs(x), Math.abs(y)) < 10) return true;
        if (!isDragged && Math.abs(x) > y) return false;
        if (!isDragged) swallowNextClick();
        isDragged = true;
        getSelection()?.removeAllRanges();
        offset = Math.max(0, y);
        panel.style.transition = 'none';
        panel.style.transform = `translateY(${offset}px)`;
        return true;
      },
      (isLetGo) => {
        const isFast = offset / (Date.now() - startedAt) > 0.8;
        if (isLetGo && (offset > 100 || isFast)) return onDismiss();
        panel.style.transition = 'transform 300ms';
        panel.style.transform = '';
      },
    );
  };
  return (
    <View onPointerDown={enabled ? follow : undefined} style={enabled && styles.area}>
      {children}
    </View>
  );
};

/** What scrolls inside still does. */
const styles = { area: { touchAction: 'none' } as ViewStyle };
