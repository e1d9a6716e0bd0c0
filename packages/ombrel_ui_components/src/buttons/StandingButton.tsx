import { useRef } from 'react';
import { doubleTap } from '../gestures/doubleTap';
import { colors } from '../theme/colors';
import { OmbrelButton } from './OmbrelButton';

type Props = {
  title: string;
  /** Whether one follows or has joined already. */
  isSo: boolean;
  onTap?: () => void;
  color?: string;
  /** The line and the word of what is so. */
  soColor?: string;
  /** Fills the row. */
  wide?: boolean;
};

/** Offers what isn't so yet, and says what is: that one follows somebody, that one is in a circle. */
export function StandingButton(props: Props) {
  const { title, isSo, onTap, color = colors.accent, soColor = colors.red[500], wide } = props;
  // The second of two quick taps would undo the first, or do what the button offers since.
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
