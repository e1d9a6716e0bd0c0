import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import type { AnimatedViewStyle } from './AnimatedViewStyle';
import { AnimatedView } from './AnimatedView';

type Props = {
  /** Each change shakes the content again, except for a change to 0. */
  trigger: number;
  style?: ViewStyle;
  children: ReactNode;
};

/** Shakes its content, for example after a wrong entry. */
export function OmbrelShake({ trigger, style, children }: Props) {
  return <AnimatedView style={[style, trigger > 0 && shakes[trigger % 2]]}>{children}</AnimatedView>;
}

const shiftedBy = (translateX: number) => ({ transform: [{ translateX }] });

const frames = {
  '0%': shiftedBy(0),
  '8.33%': shiftedBy(7),
  '25%': shiftedBy(-7),
  '41.67%': shiftedBy(7),
  '58.33%': shiftedBy(-7),
  '75%': shiftedBy(7),
  '91.67%': shiftedBy(-7),
  '100%': shiftedBy(0),
};

const shakeWith = (animationName: Record<string, ReturnType<typeof shiftedBy>>): AnimatedViewStyle => ({
  animationName,
  animationDuration: 500,
  animationTimingFunction: 'ease-in-out',
});

/** Two variants that alternate, because an animation only restarts if its keyframes differ from the previous ones. */
const shakes = [shakeWith(frames), shakeWith({ ...frames, '50%': shiftedBy(0) })];
