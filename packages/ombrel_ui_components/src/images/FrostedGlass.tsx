import { BlurView } from 'expo-blur';
import { StyleSheet, View } from 'react-native';

type Props = {
  /** Mostly see-through. */
  color?: string;
  radius: number;
  /** Points over which a colour spreads. */
  blur?: number;
};

/** The ground of a control over a picture, which shines through blurred. Fills what it stands in. */
export function FrostedGlass({ color, radius, blur = 8 }: Props) {
  return (
    <View style={[styles.glass, { borderRadius: radius }]}>
      <BlurView intensity={4 * blur} style={StyleSheet.absoluteFill} />
      <View style={[StyleSheet.absoluteFill, { backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  glass: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
