import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PersonAvatar, type AvatarPerson } from '../avatars/PersonAvatar';
import type { AnimatedViewStyle } from '../motion/AnimatedViewStyle';
import { AnimatedView } from '../motion/AnimatedView';

const SIZE = 50;
const COUNT = 18;

/** Rains copies of a person's picture over the whole screen, for 4 seconds. */
export function GlitterAvatarEffect({ person }: { person: AvatarPerson }) {
  const { width, height } = useWindowDimensions();
  const [positions] = useState(() => Array.from({ length: COUNT }, () => Math.random()));
  return (
    <View style={styles.screen}>
      {positions.map((position, i) => (
        // As high as the screen, because the keyframes move each view by a percentage of its own height.
        <AnimatedView
          key={i}
          style={[styles.path, { left: position * (width - SIZE), height }, falls[i % falls.length]]}
        >
          <PersonAvatar person={person} size={SIZE} />
        </AnimatedView>
      ))}
    </View>
  );
}

/** Moves a picture from above the screen to below it, tilted. `start` and `end` are percentages of the duration. */
function fall(start: number, end: number, tilt: number): AnimatedViewStyle {
  const above = { transform: [{ translateY: '0%' }, { rotate: '0deg' }] };
  const below = { transform: [{ translateY: '110%' }, { rotate: `${tilt}deg` }] };
  return {
    animationName: { '0%': above, [`${start}%`]: above, [`${end}%`]: below, '100%': below },
    animationDuration: 4000,
    animationTimingFunction: 'linear',
  };
}

const falls = [
  fall(0, 70, 8),
  fall(30, 99, -8),
  fall(10, 60, -5),
  fall(20, 85, 5),
  fall(5, 95, 3),
  fall(40, 95, -3),
];

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  path: { position: 'absolute', top: -SIZE, width: SIZE },
});
