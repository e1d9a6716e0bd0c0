import { BlurView } from 'expo-blur';
import { StyleSheet, View } from 'react-native';

type Props = {
  /** Mostly see-through. */
  color?: string;
  radius: number;
  /** How much it blurs, from 1 to 100. */
  intensity?: number;
};

/** The ground of a control over a picture, which shines through blurred. Fills what it stands in. */
export function FrostedGlass({ color, radius, intensity = 16 }: Props) {
  const corners = { borderRadius: radius };
  return (
    <View style={[styles.glass, corners]}>
      {/* Browsers blur past the edges of what lies around it. */}
      <BlurView intensity={intensity} style={[styles.glass, corners]} />
      <View style={[StyleSheet.absoluteFill, { backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  glass: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
