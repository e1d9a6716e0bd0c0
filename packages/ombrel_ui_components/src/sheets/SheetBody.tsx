import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollInside } from '../layout/ScrollInside';

/** What scrolls in a sheet that is higher than the window. The buttons beside it stay. */
export function SheetBody({ gap, children }: { gap?: number; children: ReactNode }) {
  return (
    <ScrollInside style={styles.room} contentContainerStyle={[styles.content, { gap }]}>
      {children}
    </ScrollInside>
  );
}

const styles = StyleSheet.create({
  // The ring around what has the keyboard's focus isn't cut.
  room: { flexGrow: 0, flexShrink: 1, margin: -4 },
  content: { padding: 4 },
});
