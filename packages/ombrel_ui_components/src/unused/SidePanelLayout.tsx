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
  const visibleWidth = Math.min(Math.max(revealed, 0), panelWidth);
  const closingTransition = visibleWidth === 0 && slideTransition;
  return (
    <View style={styles.box}>
      <AnimatedView style={[styles.content, { paddingRight: visibleWidth }, closingTransition]}>
        {children}
      </AnimatedView>
      <AnimatedView
        {...inert(visibleWidth === 0)}
        style={[styles.panel, { width: panelWidth, right: visibleWidth - panelWidth }, closingTransition]}
      >
        {panel}
      </AnimatedView>
    </View>
  );
}

const slideTransition = transition(['right', 'paddingRight'], 200);

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden' },
  content: { flex: 1 },
  panel: { position: 'absolute', top: 0, bottom: 0 },
});
