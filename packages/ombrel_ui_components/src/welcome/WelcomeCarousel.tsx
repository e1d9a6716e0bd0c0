import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { usePrefersReducedMotion } from '../motion/usePrefersReducedMotion';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';

const pictures: ImageName[] = [
  'assets/images/welcome_circle_1.webp',
  'assets/images/welcome_circle_2.webp',
  'assets/images/welcome_circle_3.webp',
  'assets/images/welcome_circle_4.webp',
];

const PICTURE_TIME = 2000;
const SLIDE_TIME = 150;

/** Shows pictures of circles one after the other, automatically. */
export function WelcomeCarousel() {
  const prefersReducedMotion = usePrefersReducedMotion();
  return (
    <View style={styles.frame}>
      <AnimatedView
        style={[
          styles.strip,
          { width: `${pictures.length * 100}%` },
          slideAnimation,
          prefersReducedMotion && withoutSliding,
        ]}
      >
        {pictures.map((picture) => (
          <OmbrelImageAsset key={picture} name={picture} fit="cover" style={styles.picture} />
        ))}
      </AnimatedView>
    </View>
  );
}

/** Returns keyframes in which each picture stays until the next one slides in, and the first one follows the last. */
function buildKeyframes() {
  const share = 100 / pictures.length;
  const pausedShare = share * (1 - SLIDE_TIME / PICTURE_TIME);
  const frames = pictures.flatMap((_, i) => {
    const frame = { transform: [{ translateX: `${-share * i}%` as const }] };
    return [
      [`${share * i}%`, frame],
      [`${share * i + pausedShare}%`, frame],
    ] as const;
  });
  return { ...Object.fromEntries(frames), '100%': { transform: [{ translateX: '0%' as const }] } };
}

const slideAnimation = {
  animationName: buildKeyframes(),
  animationDuration: PICTURE_TIME * pictures.length,
  animationTimingFunction: 'ease-in',
  animationIterationCount: 'infinite',
} as const;

const withoutSliding = { animationTimingFunction: 'step-end' } as const;

const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 1, borderRadius: 20, overflow: 'hidden' },
  strip: { flex: 1, flexDirection: 'row' },
  picture: { flex: 1, width: undefined, height: '100%' },
});
