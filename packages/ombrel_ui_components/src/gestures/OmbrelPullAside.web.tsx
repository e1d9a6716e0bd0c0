import { View, type PointerEvent, type ViewStyle } from 'react-native';
import { followPointer, swallowNextClick } from './followPointer';
import type { OmbrelPullAside as OnPhones } from './OmbrelPullAside';

export const OmbrelPullAside: typeof OnPhones = ({ hiddenWidth, onPulled, children }) => {
  const onPointerDown = ({ nativeEvent, currentTarget, target }: PointerEvent) => {
    const { style } = currentTarget as unknown as HTMLElement;
    // On text, dragging the mouse selects it.
    const isText = (target as unknown as HTMLElement).closest('[dir=auto]') !== null;
    if (isText && nativeEvent.pointerType === 'mouse') return;
    let isPulled = false;
    let shift = 0;
    followPointer(
      nativeEvent,
      ({ x, y }) => {
        if (!isPulled && Math.max(Math.abs(x), Math.abs(y)) < 10) return true;
        if (!isPulled && Math.abs(y) > -x) return false;
        if (!isPulled) swallowNextClick();
        isPulled = true;
        shift = Math.min(0, Math.max(-hiddenWidth, x));
        Object.assign(style, { transition: 'none', transform: `translateX(${shift}px)` });
        return true;
      },
      (isReleased) => {
        Object.assign(style, { transition: 'transform 200ms', transform: '' });
        if (isReleased && shift === -hiddenWidth) onPulled?.();
      },
    );
  };
  return (
    <View onPointerDown={onPointerDown} style={[styles.content, { marginRight: -hiddenWidth }]}>
      {children}
    </View>
  );
};

const styles = { content: { flex: 1, touchAction: 'pan-y' } as ViewStyle };
