import { View, type PointerEvent, type ViewStyle } from 'react-native';
import { followPointer, swallowNextClick } from './followPointer';
import type { OmbrelPullAside as OnPhones } from './OmbrelPullAside';

export const OmbrelPullAside: typeof OnPhones = ({ hidden, children }) => {
  const follow = ({ nativeEvent, currentTarget, target }: PointerEvent) => {
    const { style } = currentTarget as unknown as HTMLElement;
    // There the mouse chooses text.
    const isText = (target as unknown as HTMLElement).closest('[dir=auto]') !== null;
    if (isText && nativeEvent.pointerType === 'mouse') return;
    let isPulled = false;
    followPointer(
      nativeEvent,
      ({ x, y }) => {
        if (!isPulled && Math.max(Math.abs(x), Math.abs(y)) < 10) return true;
        if (!isPulled && Math.abs(y) > -x) return false;
        if (!isPulled) swallowNextClick();
        isPulled = true;
        Object.assign(style, { transition: 'none', transform: `translateX(${clamp(x, hidden)}px)` });
        return true;
      },
      () => Object.assign(style, { transition: 'transform 200ms', transform: '' }),
    );
  };
  return (
    <View onPointerDown={follow} style={[styles.content, { marginRight: -hidden }]}>
      {children}
    </View>
  );
};

const clamp = (x: number, hidden: number) => Math.min(0, Math.max(-hidden, x));

const styles = { content: { flex: 1, touchAction: 'pan-y' } as ViewStyle };
