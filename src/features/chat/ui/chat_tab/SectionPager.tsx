import { useEffect, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { chatSections, nearestPageOf, type ChatSection } from './chatSections';

interface SectionPagerProps {
  /** Of the endless strip on which the sections stand. */
  page: number;
  onTurned: (page: number) => void;
  renderSection: (section: ChatSection) => ReactNode;
}

/** Turns from one section to the next with a swipe. What is swiped itself, such as a row, comes first. */
export function SectionPager({ page, onTurned, renderSection }: SectionPagerProps) {
  const width = Math.min(useWindowDimensions().width, readingColumn.maxWidth);
  const place = useSharedValue(page);
  useEffect(() => {
    // A swipe has brought it there already, or is about to.
    if (Math.abs(place.get() - page) >= 1) place.set(page);
  }, [page, place]);
  const swipe = usePanGesture({
    activeOffsetX: [-20, 20],
    failOffsetY: [-20, 20],
    onUpdate: ({ translationX }) => {
      'worklet';
      place.set(page - Math.min(1, Math.max(-1, translationX / width)));
    },
    onDeactivate: ({ translationX, velocityX, canceled }) => {
      'worklet';
      const thrown = canceled ? 0 : (translationX + velocityX * 0.2) / width;
      const next = page - Math.round(Math.min(1, Math.max(-1, thrown)));
      place.set(withTiming(next, { duration: 200 }));
      if (next !== page) scheduleOnRN(onTurned, next);
    },
  });
  const turned = useAnimatedStyle(
    () => ({ transform: [{ translateX: -place.get() * width }] }),
    [place, width],
  );
  return (
    <GestureDetector gesture={swipe}>
      <View style={styles.window}>
        <Animated.View style={[StyleSheet.absoluteFill, turned]}>
          {chatSections.map((section) => {
            const stands = nearestPageOf(section, page);
            return (
              <View
                key={section}
                aria-hidden={stands !== page}
                style={[styles.section, { width, left: stands * width }]}
              >
                {renderSection(section)}
              </View>
            );
          })}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  section: { position: 'absolute', top: 0, bottom: 0 },
});
