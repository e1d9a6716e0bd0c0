import { BlurView } from 'expo-blur';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Ground of the controls over a picture that fills the screen: the picture shines through, blurred. */
export function FrostedPill({ color = '#FFFFFF1A', children }: { color?: string; children: ReactNode }) {
  return (
    <View style={styles.pill}>
      <BlurView intensity={16} style={[StyleSheet.absoluteFill, styles.round]} />
      <View style={[StyleSheet.absoluteFill, { backgroundColor: color }]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 40,
    padding: 10,
    borderRadius: 20,
    overflow: 'hidden',
  },
  // Browsers blur past the edges of what lies around it.
  round: { borderRadius: 20, overflow: 'hidden' },
});
