import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { useLessMotion } from '../motion/useLessMotion';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';

const pictures: ImageName[] = [
  'assets/images/welcome_circle_1.webp',
  'assets/images/welcome_circle_2.webp',
  'assets/images/welcome_circle_3.webp',
  'assets/images/welcome_circle_4.webp',
];

const STAY = 2000;
const MOVE = 150;

/** Shows pictures of circles one after the other, automatically. */
export function WelcomeCarousel() {
  const isStill = useLessMotion();
  return (
    <View style={styles.frame}>
      <AnimatedView
        style={[styles.strip, { width: `${pictures.length * 100}%` }, moving, isStill && jumping]}
      >
        {pictures.map((picture) => (
          <OmbrelImageAsset key={picture} name={picture} fit="cover" style={styles.picture} />
        ))}
      </AnimatedView>
    </View>
  );
}

/** Returns keyframes in which each picture stays until the next one slides in, and the first one follows the last. */
function slides() {
  const share = 100 / pictures.length;
  const still = share * (1 - MOVE / STAY);
  const frames = pictures.flatMap((_, i) => {
    const frame = { transform: [{ translateX: `${-share * i}%` as const }] };
    return [
      [`${share * i}%`, frame],
      [`${share * i + still}%`, frame],
    ] as const;
  });
  return { ...Object.fromEntries(frames), '100%': { transform: [{ translateX: '0%' as const }] } };
}

const moving = {
  animationName: slides(),
  animationDuration: STAY * pictures.length,
  animationTimingFunction: 'ease-in',
  animationIterationCount: 'infinite',
} as const;

const jumping = { animationTimingFunction: 'step-end' } as const;

const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 1, borderRadius: 20, overflow: 'hidden' },
  strip: { flex: 1, flexDirection: 'row' },
  picture: { flex: 1, width: undefined, height: '100%' },
});
