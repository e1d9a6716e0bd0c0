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
  /** Each stands at its place on a long strip; one of them is in front. */
  pages: readonly { key: string; place: number; content: ReactNode }[];
  place: number;
  onTurned: (place: number) => void;
  /** After the last page the first one comes again: whoever gives the places sees to that. */
  isEndless?: boolean;
};

/** Turns from one page to the next with a swipe. What is swiped itself, such as a row, comes first. */
export function SwipedPages({ pages, place, onTurned }: Props) {
  const [width, setWidth] = useState(0);
  const now = useSharedValue(place);
  useEffect(() => {
    // A swipe has brought it there already, or is about to.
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
      if (next !== place) scheduleOnRN(onTurned, next);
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

/** Moves by itself: on Android nothing scrolls that lies outside of what it stands in, such as a strip of them all. */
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
