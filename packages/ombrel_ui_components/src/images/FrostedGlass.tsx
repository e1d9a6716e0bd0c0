import { BlurView } from 'expo-blur';
import { Platform, StyleSheet, View } from 'react-native';
import { colors } from '../theme/colors';

type Props = {
  /** Usually translucent. */
  color?: string;
  radius: number;
  /** Blur radius in points. */
  blur?: number;
  /** The content behind must not be recognizable. Android can't blur it, so there the glass is opaque. */
  hidesContent?: boolean;
};

/** The background of a control on top of a picture, which it blurs. Fills its container. */
export function FrostedGlass({ color, radius, blur = 8, hidesContent = false }: Props) {
  const isSolid = hidesContent && Platform.OS === 'android';
  return (
    <View style={[styles.glass, { borderRadius: radius }, isSolid && styles.solid]}>
      {!isSolid && <BlurView intensity={4 * blur} style={StyleSheet.absoluteFill} />}
      <View style={[StyleSheet.absoluteFill, { backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  glass: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  solid: { backgroundColor: colors.blueGrey[500] },
});
