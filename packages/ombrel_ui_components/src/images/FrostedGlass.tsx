import { BlurView } from 'expo-blur';
import { Platform, StyleSheet, View } from 'react-native';
import { colors } from '../theme/colors';

type Props = {
  /** Mostly see-through. */
  color?: string;
  radius: number;
  /** Points over which a colour spreads. */
  blur?: number;
  /** What lies behind must not be recognised. Android can't blur it, so there the glass is solid. */
  hides?: boolean;
};

/** The ground of a control over a picture, which shines through blurred. Fills what it stands in. */
export function FrostedGlass({ color, radius, blur = 8, hides = false }: Props) {
  const isSolid = hides && Platform.OS === 'android';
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
