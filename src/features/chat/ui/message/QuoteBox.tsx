import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  bar: string;
  background: string;
  children: ReactNode;
}

/** A box with a bar on the left, for a quoted message or a link preview. */
export function QuoteBox({ bar, background, children }: Props) {
  return (
    <View style={[styles.box, { backgroundColor: background }]}>
      <View style={[styles.bar, { backgroundColor: bar }]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: 10.5,
    paddingRight: 8,
    paddingVertical: 6,
    borderRadius: 12,
    overflow: 'hidden',
  },
  bar: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 2.5 },
});
