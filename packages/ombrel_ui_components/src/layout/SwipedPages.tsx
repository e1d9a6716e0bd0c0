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
  /** Each page has its position on a long strip. The one at `position` is in front. */
  pages: readonly { key: string; position: number; content: ReactNode }[];
  position: number;
  onPageChange: (position: number) => void;
  /**
   * The pages repeat endlessly. The caller gives each page the position closest to `position`, which may be negative.
   * Only browsers need to know this.
   */
  isEndless?: boolean;
};

/** Lets the user swipe from one page to the next. Content that can be swiped itself, such as a row, has precedence. */
export function SwipedPages({ pages, position, onPageChange }: Props) {
  const [width, setWidth] = useState(0);
  const stripPosition = useSharedValue(position);
  useEffect(() => {
    // After a swipe, the difference is smaller: the swipe's own animation moves to the new position.
    if (Math.abs(stripPosition.get() - position) >= 1) stripPosition.set(position);
  }, [stripPosition, position]);
  const hasPageAt = (pagePosition: number) => pages.some((page) => page.position === pagePosition);
  const [minStep, maxStep] = [hasPageAt(position - 1) ? -1 : 0, hasPageAt(position + 1) ? 1 : 0];
  const swipe = usePanGesture({
    activeOffsetX: [-20, 20],
    failOffsetY: [-20, 20],
    onUpdate: ({ translationX }) => {
      'worklet';
      stripPosition.set(position + Math.min(maxStep, Math.max(minStep, -translationX / width)));
    },
    onDeactivate: ({ translationX, velocityX, canceled }) => {
      'worklet';
      const swipedPages = canceled ? 0 : -(translationX + velocityX * 0.2) / width;
      const next = position + Math.round(Math.min(maxStep, Math.max(minStep, swipedPages)));
      stripPosition.set(withTiming(next, { duration: 200 }));
      if (next !== position) scheduleOnRN(onPageChange, next);
    },
  });
  return (
    <GestureDetector gesture={swipe}>
      <View style={styles.window} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {pages.map((page) => (
          <Page
            key={page.key}
            position={page.position}
            stripPosition={stripPosition}
            isInFront={page.position === position}
          >
            {page.content}
          </Page>
        ))}
      </View>
    </GestureDetector>
  );
}

type PageProps = {
  position: number;
  stripPosition: SharedValue<number>;
  isInFront: boolean;
  children: ReactNode;
};

/** Each page moves by itself instead of on a wide strip: Android can't scroll views outside their parent's bounds. */
function Page({ position, stripPosition, isInFront, children }: PageProps) {
  const slideStyle = useAnimatedStyle(
    () => ({ transform: [{ translateX: `${(position - stripPosition.get()) * 100}%` }] }),
    [stripPosition, position],
  );
  return (
    <Animated.View {...inert(!isInFront)} style={[StyleSheet.absoluteFill, slideStyle]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ window: { flex: 1, overflow: 'hidden' } });
