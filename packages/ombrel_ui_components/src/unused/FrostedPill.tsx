import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FrostedGlass } from '../images/FrostedGlass';

/** A translucent background for controls on a full-screen picture. Blurs the picture behind them. */
export function FrostedPill({ color = '#FFFFFF1A', children }: { color?: string; children: ReactNode }) {
  return (
    <View style={styles.pill}>
      <FrostedGlass color={color} radius={20} />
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
  },
});
