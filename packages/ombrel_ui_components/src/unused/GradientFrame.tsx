import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { centeredText } from '../text/centeredText';
import { OmbrelText } from '../text/OmbrelText';
import { rainbowImage } from './rainbow';

/** Highlights its content with a rainbow border. */
export const GradientFrame = ({ children }: { children: ReactNode }) => (
  <View style={[styles.gradient, styles.frame]}>
    <View style={styles.inside}>{children}</View>
  </View>
);

/** A label on a rainbow background. */
export const GradientLabel = ({ text }: { text: string }) => (
  <View style={[styles.gradient, styles.label]}>
    <OmbrelText variant="bold14" color="#000000" style={centeredText}>
      {text}
    </OmbrelText>
  </View>
);

const styles = StyleSheet.create({
  gradient: { backgroundImage: rainbowImage(0.07, 0.25, 0.4, 0.6, 0.8, 1), borderRadius: 6 },
  frame: { padding: 2 },
  inside: { borderRadius: 4, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  label: { paddingHorizontal: 8, paddingVertical: 4 },
});
