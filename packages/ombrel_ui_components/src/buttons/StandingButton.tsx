import { useRef } from 'react';
import { doubleTap } from '../gestures/doubleTap';
import { colors } from '../theme/colors';
import { OmbrelButton } from './OmbrelButton';

type Props = {
  title: string;
  /** Whether the user already follows or has joined. */
  isSo: boolean;
  onTap?: () => void;
  color?: string;
  /** Color of the border and title while `isSo`. */
  soColor?: string;
  /** Fills the row. */
  wide?: boolean;
};

/** A toggle for following or joining. Its title is the action, such as "follow", or the state, such as "following". */
export function StandingButton(props: Props) {
  const { title, isSo, onTap, color = colors.accent, soColor = colors.red[500], wide } = props;
  // The second of two quick taps would undo the first one, or trigger the button's new action.
  const lastTap = useRef(-Infinity);
  const tap = () => {
    const now = performance.now();
    if (now - lastTap.current >= doubleTap) onTap?.();
    lastTap.current = now;
  };
  return (
    <OmbrelButton
      title={title}
      style="outlined"
      backgroundColor={isSo ? 'transparent' : color}
      contentColor={isSo ? soColor : colors.grey[100]}
      borderColor={isSo ? soColor : color}
      borderWidth={2}
      padding={{ left: 24, top: 10, right: 24, bottom: 10 }}
      wide={wide}
      opacity={1}
      onTap={onTap && tap}
    />
  );
}
