import type { ReactNode } from 'react';
import { AnimatedView } from './AnimatedView';

/** Rotates its content endlessly, one turn in 1.5 seconds. */
export function OmbrelSpinner({ children }: { children: ReactNode }) {
  return <AnimatedView style={rotation}>{children}</AnimatedView>;
}

const rotation = {
  animationName: { to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 1500,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;
