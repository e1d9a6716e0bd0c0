import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { inert } from '../focus/inert';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';

/** Slides and fades its content in at the bottom of its container, and out again. */
export function OmbrelSlideFadeIn({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  return (
    <AnimatedView {...inert(!isShown)} style={[styles.content, !isShown && styles.hidden]}>
      {children}
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  content: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    opacity: 1,
    transform: [{ translateY: 0 }],
    ...transition(['opacity', 'transform'], 300),
  },
  hidden: { opacity: 0, transform: [{ translateY: 100 }], pointerEvents: 'none' },
});
