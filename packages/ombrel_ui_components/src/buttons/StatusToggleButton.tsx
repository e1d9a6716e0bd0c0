import { useRef } from 'react';
import { doubleTapGuardTime } from '../gestures/doubleTapGuardTime';
import { colors } from '../theme/colors';
import { OmbrelButton } from './OmbrelButton';

type Props = {
  title: string;
  /** Whether the user already follows or has joined. */
  isOn: boolean;
  onTap?: () => void;
  color?: string;
  /** Color of the border and title while `isOn`. */
  activeColor?: string;
  /** Fills the row. */
  wide?: boolean;
};

/** A toggle for following or joining. Its title is the action, such as "follow", or the state, such as "following". */
export function StatusToggleButton(props: Props) {
  const { title, isOn, onTap, color = colors.accent, activeColor = colors.red[500], wide } = props;
  // The second of two quick taps would undo the first one, or trigger the button's new action.
  const lastTap = useRef(-Infinity);
  const tap = () => {
    const now = performance.now();
    if (now - lastTap.current >= doubleTapGuardTime) onTap?.();
    lastTap.current = now;
  };
  return (
    <OmbrelButton
      title={title}
      style="outlined"
      backgroundColor={isOn ? 'transparent' : color}
      contentColor={isOn ? activeColor : colors.grey[100]}
      borderColor={isOn ? activeColor : color}
      borderWidth={2}
      padding={{ left: 24, top: 10, right: 24, bottom: 10 }}
      wide={wide}
      opacity={1}
      onTap={onTap && tap}
    />
  );
}
