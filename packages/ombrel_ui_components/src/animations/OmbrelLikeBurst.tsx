/*
 * Turns a change of a counter into one second of visibility. The change is noticed during
 * rendering and sets a flag, and a timer in an effect clears it again. Both the opacity and the
 * target position of the animation follow this flag.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelAnimation } from './OmbrelAnimation';

/** The heart on top of a post. It plays each time `likes`, the number of double taps, changes. */
export function OmbrelLikeBurst({ likes }: { likes: number }) {
  const [previousLikes, setPreviousLikes] = useState(likes);
  const [isShown, setShown] = useState(false);
  // The first count is also the initial previous count, so nothing shows on mount. Storing the new
  // count ends the extra render that this causes.
  if (likes !== previousLikes) {
    setPreviousLikes(likes);
    setShown(true);
  }
  useEffect(() => {
    if (!isShown) return undefined;
    const hideTimer = setTimeout(setShown, 1000, false);
    // A further tap restarts the second: with taps at 0 and 600 ms, the heart hides at 1600 ms.
    return () => clearTimeout(hideTimer);
  }, [isShown, likes]);
  return (
    <View aria-hidden style={styles.overlay}>
      <AnimatedView style={[styles.heart, !isShown && styles.hidden]}>
        {likes > 0 && <OmbrelAnimation name="like" autoPlay position={isShown ? 'end' : 'start'} />}
      </AnimatedView>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  heart: {
    width: 200,
    height: 200,
    opacity: 1,
    ...transition('opacity', 300),
  },
  hidden: { opacity: 0 },
});
