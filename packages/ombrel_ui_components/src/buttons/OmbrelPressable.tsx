import { useEffect, useRef, type ReactNode } from 'react';
import {
  Platform,
  Pressable,
  type PressableProps,
  type Role,
  StyleSheet,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import '../focus/keepFocusOnDisabledButtons';
import { PlainView } from '../layout/PlainView';

export type OmbrelPressableProps = {
  /** For screen readers. Omit it if the content already says the same. */
  label?: string;
  /** "none" for an area around other controls: the keyboard and screen readers only reach the controls inside. */
  role?: Role;
  selected?: boolean;
  checked?: boolean;
  busy?: boolean;
  /** Ignored by the keyboard and screen readers, because another button does the same. */
  pointerOnly?: boolean;
  /** Without any of these three actions, the area is disabled but looks the same. */
  onTap?: () => void;
  onDoubleTap?: () => void;
  onLongPress?: () => void;
  /** Points by which the touch area extends beyond each edge. Small controls need 44 points in total. */
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};

const DOUBLE_TAP_TIME = 250;

/** Only browsers report `hovered`. */
type Touch = { pressed: boolean; hovered?: boolean };

/** The component for everything that can be tapped, from a button to a whole card. */
export function OmbrelPressable(props: OmbrelPressableProps) {
  const {
    label,
    role = 'button',
    selected,
    checked,
    busy,
    onLongPress,
    hitSlop = 0,
    testID,
    children,
  } = props;
  const { pointerOnly, style, pressedStyle = { opacity: 0.65 } } = props;
  const { onPress, onPressIn } = useTaps(props);
  const isArea = role === 'none';
  return (
    <Pressable
      role={role}
      accessible={!isArea}
      aria-label={label}
      {...chosen(role, selected)}
      aria-checked={checked}
      aria-busy={busy}
      aria-hidden={pointerOnly}
      tabIndex={pointerOnly || isArea ? -1 : undefined}
      disabled={!onPress && !onLongPress}
      onPress={onPress}
      onPressIn={onPressIn}
      onLongPress={onLongPress}
      {...(Platform.OS === 'web' && { onKeyDown: tappedBySpace.includes(role) ? onSpace(onPress) : tapOnce })}
      hitSlop={hitSlop}
      testID={testID}
      style={({ pressed, hovered }: Touch) => [
        style,
        // No hover effect for a selected tab: a tap does nothing, and its title would only become paler.
        hovered && !isArea && !selected && pressedStyle !== null && styles.hovered,
        pressed && pressedStyle,
      ]}
    >
      {hitSlop > 0 && Platform.OS === 'web' && hitSlopView(hitSlop)}
      {children}
    </Pressable>
  );
}

/** Phones use "selected" for all roles. Browsers use it for tabs, and "pressed" for buttons. */
const chosen = (role: Role, isChosen?: boolean): object =>
  Platform.OS === 'web' && role === 'button' ? { 'aria-pressed': isChosen } : { 'aria-selected': isChosen };

/** In browsers, React Native handles the space key only for buttons. For these roles it would scroll the page. */
const tappedBySpace: Role[] = ['checkbox', 'radio', 'switch', 'tab'];
const onSpace =
  (onPress?: () => void): PressableProps['onKeyDown'] =>
  (event) => {
    const { key, repeat } = event.nativeEvent;
    if (key !== ' ' || event.target !== event.currentTarget) return;
    event.preventDefault();
    if (!repeat) onPress?.();
  };

/** Prevents repeated taps while the Enter key is held down, which could also hit the next focused button. */
const tapOnce: PressableProps['onKeyDown'] = (event) => {
  const { key, repeat } = event.nativeEvent;
  if (key === 'Enter' && repeat) event.preventDefault();
};

/** Replaces `hitSlop` in browsers by an empty view beyond the edges. Cached, because a post has ten of them. */
const hitSlopView = (by: number): ReactNode => (hitSlopViews[by] ??= <PlainView style={hitSlopStyle(by)} />);
const hitSlopViews: Record<number, ReactNode> = {};
const hitSlopStyle = (by: number) =>
  StyleSheet.create({ reach: { position: 'absolute', top: -by, right: -by, bottom: -by, left: -by } }).reach;

/** Delays a tap, to wait for a second one, only if there is an `onDoubleTap`. */
function useTaps({ onTap, onDoubleTap }: OmbrelPressableProps): {
  onPress?: () => void;
  onPressIn?: () => void;
} {
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(waiting.current), []);
  if (!onDoubleTap) return { onPress: onTap };
  const stopWaiting = () => {
    const isSecond = waiting.current !== undefined;
    clearTimeout(waiting.current);
    waiting.current = undefined;
    return isSecond;
  };
  const wait = () => {
    waiting.current = setTimeout(() => {
      waiting.current = undefined;
      onTap?.();
    }, DOUBLE_TAP_TIME);
  };
  return {
    // The second tap only has to begin in time. It may end later, for example on a slow phone.
    onPressIn: () => {
      if (stopWaiting()) wait();
    },
    onPress: () => {
      if (stopWaiting()) onDoubleTap();
      else wait();
    },
  };
}

const styles = StyleSheet.create({ hovered: { opacity: 0.8 } });
