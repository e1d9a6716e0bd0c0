import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inert } from '../focus/inert';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';

type Props = {
  panel: ReactNode;
  panelWidth?: number;
  /** How many points of the panel are visible. Only closing it is animated, so that the panel can follow a drag. */
  revealed: number;
  children: ReactNode;
};

/** Shows a narrow panel on the right, which pushes the content aside. */
export function SidePanelLayout({ panel, panelWidth = 68, revealed, children }: Props) {
  const shown = Math.min(Math.max(revealed, 0), panelWidth);
  const isClosing = shown === 0 && gliding;
  return (
    <View style={styles.box}>
      <AnimatedView style={[styles.content, { paddingRight: shown }, isClosing]}>{children}</AnimatedView>
      <AnimatedView
        {...inert(shown === 0)}
        style={[styles.panel, { width: panelWidth, right: shown - panelWidth }, isClosing]}
      >
        {panel}
      </AnimatedView>
    </View>
  );
}

const gliding = transition(['right', 'paddingRight'], 200);

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden' },
  content: { flex: 1 },
  panel: { position: 'absolute', top: 0, bottom: 0 },
});
