import type { ReactNode } from 'react';
import { MovingView } from './MovingView';

/** Rotates its content endlessly, one turn in 1.5 seconds. */
export function OmbrelSpinner({ children }: { children: ReactNode }) {
  return <MovingView style={turning}>{children}</MovingView>;
}

const turning = {
  animationName: { to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 1500,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;
