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
type PressState = { pressed: boolean; hovered?: boolean };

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
      {...selectionProps(role, selected)}
      aria-checked={checked}
      aria-busy={busy}
      aria-hidden={pointerOnly}
      tabIndex={pointerOnly || isArea ? -1 : undefined}
      disabled={!onPress && !onLongPress}
      onPress={onPress}
      onPressIn={onPressIn}
      onLongPress={onLongPress}
      {...(Platform.OS === 'web' && {
        onKeyDown: spaceKeyRoles.includes(role) ? tapOnSpace(onPress) : ignoreRepeatedEnter,
      })}
      hitSlop={hitSlop}
      testID={testID}
      style={({ pressed, hovered }: PressState) => [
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
const selectionProps = (role: Role, isSelected?: boolean): object =>
  Platform.OS === 'web' && role === 'button'
    ? { 'aria-pressed': isSelected }
    : { 'aria-selected': isSelected };

/** In browsers, React Native handles the space key only for buttons. For these roles it would scroll the page. */
const spaceKeyRoles: Role[] = ['checkbox', 'radio', 'switch', 'tab'];
const tapOnSpace =
  (onPress?: () => void): PressableProps['onKeyDown'] =>
  (event) => {
    const { key, repeat } = event.nativeEvent;
    if (key !== ' ' || event.target !== event.currentTarget) return;
    event.preventDefault();
    if (!repeat) onPress?.();
  };

/** Prevents repeated taps while the Enter key is held down, which could also hit the next focused button. */
const ignoreRepeatedEnter: PressableProps['onKeyDown'] = (event) => {
  const { key, repeat } = event.nativeEvent;
  if (key === 'Enter' && repeat) event.preventDefault();
};

/** Replaces `hitSlop` in browsers by an empty view beyond the edges. Cached, because each post has about ten. */
const hitSlopView = (distance: number): ReactNode =>
  (hitSlopViews[distance] ??= <PlainView style={hitSlopStyle(distance)} />);
const hitSlopViews: Record<number, ReactNode> = {};
const hitSlopStyle = (distance: number) =>
  StyleSheet.create({
    view: { position: 'absolute', top: -distance, right: -distance, bottom: -distance, left: -distance },
  }).view;

/** Delays a tap, to wait for a second one, only if there is an `onDoubleTap`. */
function useTaps({ onTap, onDoubleTap }: OmbrelPressableProps): {
  onPress?: () => void;
  onPressIn?: () => void;
} {
  const tapTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(tapTimer.current), []);
  if (!onDoubleTap) return { onPress: onTap };
  /** Returns true if a tap was pending, so that the current one is the second of a double tap. */
  const cancelTap = () => {
    const isSecond = tapTimer.current !== undefined;
    clearTimeout(tapTimer.current);
    tapTimer.current = undefined;
    return isSecond;
  };
  const scheduleTap = () => {
    tapTimer.current = setTimeout(() => {
      tapTimer.current = undefined;
      onTap?.();
    }, DOUBLE_TAP_TIME);
  };
  return {
    // The second tap only has to begin in time. It may end later, for example on a slow phone.
    onPressIn: () => {
      if (cancelTap()) scheduleTap();
    },
    onPress: () => {
      if (cancelTap()) onDoubleTap();
      else scheduleTap();
    },
  };
}

const styles = StyleSheet.create({ hovered: { opacity: 0.8 } });
