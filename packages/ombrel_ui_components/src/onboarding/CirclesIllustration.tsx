import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { useReloadKey } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

/** Sizes and positions are fractions of the illustration's width. `x` and `y` are the center of an element. */
const rings = [1, 0.71, 0.49, 0.328];

const circles: { image: ImageName; size: number; x: number; y: number }[] = [
  { image: 'assets/images/circle_example_1.webp', size: 0.243, x: 0.2, y: 0.2 },
  { image: 'assets/images/circle_example_2.webp', size: 0.263, x: 0.82, y: 0.36 },
  { image: 'assets/images/circle_example_3.webp', size: 0.183, x: 0.19, y: 0.7 },
  { image: 'assets/images/circle_example_4.webp', size: 0.243, x: 0.64, y: 0.84 },
];

const faces = [
  { emoji: '😊', x: 0.56, y: 0.1 },
  { emoji: '🤩', x: 0.37, y: 0.47 },
  { emoji: '🥰', x: 0.92, y: 0.64 },
  { emoji: '😉', x: 0.36, y: 0.93 },
];

/** Illustrates what a circle is: people around the things that they love. */
export function CirclesIllustration() {
  const { width, height } = useWindowDimensions();
  /** Part of the pictures' keys, so that pictures that failed to load offline are loaded again. */
  const reloadKey = useReloadKey();
  const illustrationSize = Math.min(width - 24, height * 0.4);
  const centeredAt = (x: number, y: number, size: number) => ({
    position: 'absolute' as const,
    left: (x - size / 2) * illustrationSize,
    top: (y - size / 2) * illustrationSize,
    width: size * illustrationSize,
    height: size * illustrationSize,
  });
  return (
    <View
      role="presentation"
      style={{ width: illustrationSize, height: illustrationSize, alignSelf: 'center' }}
    >
      {rings.map((size) => (
        <View key={size} style={[styles.ring, centeredAt(0.5, 0.5, size)]} />
      ))}
      {circles.map(({ image, size, x, y }) => (
        <View key={`${image} ${reloadKey}`} style={[styles.circle, centeredAt(x, y, size)]}>
          <OmbrelImageAsset name={image} width={size * illustrationSize} fit="cover" />
        </View>
      ))}
      {faces.map(({ emoji, x, y }) => (
        <View key={emoji} style={[styles.face, centeredAt(x, y, 0.15)]}>
          <OmbrelText variant="bold30">{emoji}</OmbrelText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { borderRadius: 999, borderWidth: 2, borderColor: colors.blueGrey[400], backgroundColor: '#FFFFFF' },
  circle: { borderRadius: 999, overflow: 'hidden' },
  face: { alignItems: 'center', justifyContent: 'center' },
});
