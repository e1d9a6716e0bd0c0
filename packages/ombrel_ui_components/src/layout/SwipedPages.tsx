import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { inert } from '../focus/inert';

type Props = {
  /** Each page has its position on a long strip. The one at `place` is in front. */
  pages: readonly { key: string; place: number; content: ReactNode }[];
  place: number;
  onPageChange: (place: number) => void;
  /** The pages repeat endlessly. The caller gives each page the position closest to `place`, which may be negative. */
  isEndless?: boolean;
};

/** Lets the user swipe from one page to the next. Content that can be swiped itself, such as a row, has precedence. */
export function SwipedPages({ pages, place, onPageChange }: Props) {
  const [width, setWidth] = useState(0);
  const now = useSharedValue(place);
  useEffect(() => {
    // A smaller difference comes from a swipe, which moves to the new position by itself.
    if (Math.abs(now.get() - place) >= 1) now.set(place);
  }, [now, place]);
  const has = (wanted: number) => pages.some((page) => page.place === wanted);
  const [furthestBack, furthestOn] = [has(place - 1) ? -1 : 0, has(place + 1) ? 1 : 0];
  const swipe = usePanGesture({
    activeOffsetX: [-20, 20],
    failOffsetY: [-20, 20],
    onUpdate: ({ translationX }) => {
      'worklet';
      now.set(place + Math.min(furthestOn, Math.max(furthestBack, -translationX / width)));
    },
    onDeactivate: ({ translationX, velocityX, canceled }) => {
      'worklet';
      const thrown = canceled ? 0 : -(translationX + velocityX * 0.2) / width;
      const next = place + Math.round(Math.min(furthestOn, Math.max(furthestBack, thrown)));
      now.set(withTiming(next, { duration: 200 }));
      if (next !== place) scheduleOnRN(onPageChange, next);
    },
  });
  return (
    <GestureDetector gesture={swipe}>
      <View style={styles.window} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {pages.map((page) => (
          <Page key={page.key} place={page.place} now={now} isInFront={page.place === place}>
            {page.content}
          </Page>
        ))}
      </View>
    </GestureDetector>
  );
}

type PageProps = { place: number; now: SharedValue<number>; isInFront: boolean; children: ReactNode };

/** Each page moves by itself instead of on a wide strip: Android can't scroll views outside their parent's bounds. */
function Page({ place, now, isInFront, children }: PageProps) {
  const turned = useAnimatedStyle(
    () => ({ transform: [{ translateX: `${(place - now.get()) * 100}%` }] }),
    [now, place],
  );
  return (
    <Animated.View {...inert(!isInFront)} style={[StyleSheet.absoluteFill, turned]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ window: { flex: 1, overflow: 'hidden' } });
