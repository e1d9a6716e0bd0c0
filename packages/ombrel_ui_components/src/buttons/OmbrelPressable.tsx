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
import '../focus/heldFocus';
import { PlainView } from '../layout/PlainView';

export type OmbrelPressableProps = {
  /** For screen readers. Leave it out where the content already says it. */
  label?: string;
  /** "none" for an area around other controls: only fingers use it, keyboard and screen readers reach what is in it. */
  role?: Role;
  selected?: boolean;
  checked?: boolean;
  busy?: boolean;
  /** Keyboard and screen readers pass over it, because a button beside it does the same. */
  skipped?: boolean;
  /** Without any action the area is drawn as it is and can't be reached. */
  onTap?: () => void;
  onDoubleTap?: () => void;
  onLongPress?: () => void;
  /** Points by which the touch area reaches over the drawn edge: small controls need 44 in all. */
  reach?: number;
  style?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};

const DOUBLE_TAP_TIME = 250;

/** Only browsers have a mouse to tell of. */
type Touch = { pressed: boolean; hovered?: boolean };

/** The one area that can be tapped, from a button to a whole card. */
export function OmbrelPressable(props: OmbrelPressableProps) {
  const { label, role = 'button', selected, checked, busy, onLongPress, reach = 0, testID, children } = props;
  const { skipped, style, pressedStyle = { opacity: 0.65 } } = props;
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
      aria-hidden={skipped}
      tabIndex={skipped || isArea ? -1 : undefined}
      disabled={!onPress && !onLongPress}
      onPress={onPress}
      onPressIn={onPressIn}
      onLongPress={onLongPress}
      {...(Platform.OS === 'web' && { onKeyDown: tappedBySpace.includes(role) ? onSpace(onPress) : tapOnce })}
      hitSlop={reach}
      testID={testID}
      style={({ pressed, hovered }: Touch) => [
        style,
        // A tab that is chosen already does nothing more, and its word would only get paler.
        hovered && !isArea && !selected && pressedStyle !== null && styles.hovered,
        pressed && pressedStyle,
      ]}
    >
      {reach > 0 && Platform.OS === 'web' && reachOver(reach)}
      {children}
    </Pressable>
  );
}

/** Phones say "selected" of anything. In browsers that is for tabs, and a button is "pressed". */
const chosen = (role: Role, isChosen?: boolean): object =>
  Platform.OS === 'web' && role === 'button' ? { 'aria-pressed': isChosen } : { 'aria-selected': isChosen };

/** In browsers React Native hears the space key on buttons alone. Elsewhere it would scroll the page. */
const tappedBySpace: Role[] = ['checkbox', 'radio', 'switch', 'tab'];
const onSpace =
  (onPress?: () => void): PressableProps['onKeyDown'] =>
  (event) => {
    const { key, repeat } = event.nativeEvent;
    if (key !== ' ' || event.target !== event.currentTarget) return;
    event.preventDefault();
    if (!repeat) onPress?.();
  };

/** As long as somebody holds the Enter key, browsers tap again and again, also the button that has the focus next. */
const tapOnce: PressableProps['onKeyDown'] = (event) => {
  const { key, repeat } = event.nativeEvent;
  if (key === 'Enter' && repeat) event.preventDefault();
};

/** Browsers know no `hitSlop`; an empty view that juts out does the same. A post has ten of them, so each size is kept. */
const reachOver = (by: number): ReactNode => (reaches[by] ??= <PlainView style={styleOfReach(by)} />);
const reaches: Record<number, ReactNode> = {};
const styleOfReach = (by: number) =>
  StyleSheet.create({ reach: { position: 'absolute', top: -by, right: -by, bottom: -by, left: -by } }).reach;

/** A tap waits for a second one only where a double tap means something. */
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
    // A finger that is back in time may lift a little later, as it does on a slow phone.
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
