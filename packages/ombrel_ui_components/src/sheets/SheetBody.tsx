import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SheetAwareScrollView } from '../layout/SheetAwareScrollView';

/** The part of a sheet that scrolls if the sheet is higher than the window. The buttons outside of it stay in place. */
export function SheetBody({ gap, children }: { gap?: number; children: ReactNode }) {
  return (
    <SheetAwareScrollView style={styles.scrollView} contentContainerStyle={[styles.content, { gap }]}>
      {children}
    </SheetAwareScrollView>
  );
}

const styles = StyleSheet.create({
  // Leaves space for the focus ring, which would be cut off otherwise.
  scrollView: { flexGrow: 0, flexShrink: 1, margin: -4 },
  content: { padding: 4 },
});
