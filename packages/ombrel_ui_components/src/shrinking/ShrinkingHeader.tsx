import {
  createContext,
  use,
  useEffect,
  useState,
  type ComponentProps,
  type ComponentRef,
  type ReactNode,
  type Ref,
} from 'react';
import { StyleSheet, type ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedStyle,
  useDerivedValue,
  useScrollOffset,
  useSharedValue,
  type AnimatedRef,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { ScrollViewContext } from '../layout/SheetAwareScrollView';
import type { ShrinkingViewProps } from './shrinkingProps';

type Scroller = ComponentRef<typeof ScrollView>;
type ScrollerProps = ComponentProps<typeof ScrollView>;

interface Scroll {
  readonly scroller: AnimatedRef<Scroller>;
  readonly offset: SharedValue<number>;
  readonly isInFront: boolean;
  /** The distance that the list can always scroll, even if it has too few rows. */
  readonly minScrollDistance: number;
  readonly setMinScrollDistance: (distance: number) => void;
}

const ScrollContext = createContext<Scroll | undefined>(undefined);
/** The points by which the visible list's header has shrunk. The headers of the hidden lists follow. */
const SyncedShrinkageContext = createContext<SharedValue<number> | undefined>(undefined);
/** How far the header has shrunk, from 0 to 1. */
const ShrinkProgressContext = createContext<SharedValue<number> | undefined>(undefined);

/** Wraps several lists with the same header, so that the header keeps its size when the user switches lists. */
export function SyncedShrinkingHeaders({ children }: { children: ReactNode }) {
  return <SyncedShrinkageContext value={useSharedValue(0)}>{children}</SyncedShrinkageContext>;
}

type ShrinkOnScrollProps = { children: ReactNode; isInFront?: boolean };

/** Wraps a paged list whose header shrinks on scroll. */
export function ShrinkOnScroll({ children, isInFront = true }: ShrinkOnScrollProps) {
  const scroller = useAnimatedRef<Scroller>();
  const offset = useScrollOffset(scroller);
  const [minScrollDistance, setMinScrollDistance] = useState(0);
  return (
    <ScrollViewContext value={renderTrackedScrollView}>
      <ScrollContext value={{ scroller, offset, isInFront, minScrollDistance, setMinScrollDistance }}>
        {children}
      </ScrollContext>
    </ScrollViewContext>
  );
}

function TrackedScrollView({ ref, onLayout, contentContainerStyle, ...rest }: ScrollerProps) {
  const { scroller, minScrollDistance } = use(ScrollContext)!;
  const [height, setHeight] = useState(0);
  return (
    <Animated.ScrollView
      {...rest}
      ref={(view: Scroller | null) => {
        if (view) scroller(view);
        assignRef(ref, view);
      }}
      onLayout={(event) => {
        setHeight(event.nativeEvent.layout.height);
        onLayout?.(event);
      }}
      contentContainerStyle={[
        contentContainerStyle,
        minScrollDistance > 0 && { minHeight: height + minScrollDistance },
      ]}
    />
  );
}
const renderTrackedScrollView = (props: ScrollerProps) => <TrackedScrollView {...props} />;

function assignRef<View>(ref: Ref<View> | undefined, view: View | null) {
  if (typeof ref === 'function') ref(view);
  else if (ref) ref.current = view;
}

type ShrinkingHeaderProps = {
  /** Height of the part that stays at the top edge. */
  collapsedHeight: number;
  /** Stays in place while the rest of the header scrolls away. */
  bar: ReactNode;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The header of a list. Scrolls up until only its bar is left, which stays. Dragging the header scrolls the list. */
export function ShrinkingHeader({ collapsedHeight, bar, children, style }: ShrinkingHeaderProps) {
  const scroll = use(ScrollContext)!;
  const { offset } = scroll;
  const [height, setHeight] = useState(0);
  const shrinkDistance = Math.max(1, height - collapsedHeight);
  useSyncedShrinking(scroll, shrinkDistance);
  const progress = useDerivedValue(() => Math.min(1, Math.max(0, offset.value / shrinkDistance)));
  const headerPosition = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.max(0, offset.value - shrinkDistance) }],
  }));
  const barPosition = useAnimatedStyle(() => ({
    transform: [{ translateY: progress.value * shrinkDistance }],
  }));
  return (
    <ShrinkProgressContext value={progress}>
      <Animated.View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[styles.header, style, headerPosition]}
      >
        <Animated.View style={[styles.bar, barPosition]}>{bar}</Animated.View>
        {children}
      </Animated.View>
    </ShrinkProgressContext>
  );
}

function useSyncedShrinking(scroll: Scroll, shrinkDistance: number) {
  const { scroller, offset, isInFront, minScrollDistance, setMinScrollDistance } = scroll;
  const ownShrinkage = useSharedValue(0);
  const syncedShrinkage = use(SyncedShrinkageContext);
  const shrinkage = syncedShrinkage ?? ownShrinkage;
  useEffect(() => {
    // Without this, a list with too few rows to scroll that far would show its whole header again.
    if (syncedShrinkage) setMinScrollDistance(shrinkDistance);
  }, [syncedShrinkage, shrinkDistance, setMinScrollDistance]);
  useEffect(() => {
    if (isInFront) scheduleOnUI(matchOffset, scroller, offset, shrinkage.value, shrinkDistance);
    // Repeated when `minScrollDistance` changes, because only then can the list scroll far enough.
  }, [isInFront, scroller, offset, shrinkage, shrinkDistance, minScrollDistance]);
  useAnimatedReaction(
    () => (isInFront ? Math.min(offset.value, shrinkDistance) : shrinkage.value),
    (current) => {
      if (isInFront) shrinkage.value = current;
      else matchOffset(scroller, offset, current, shrinkDistance);
    },
  );
}

/**
 * Scrolls a hidden list so that its header has shrunk as far as that of the visible list. Does nothing if the list is
 * scrolled further than its header.
 */
function matchOffset(
  scroller: AnimatedRef<Scroller>,
  offset: SharedValue<number>,
  shrinkage: number,
  shrinkDistance: number,
) {
  'worklet';
  if (offset.value <= shrinkDistance && offset.value !== shrinkage) scrollTo(scroller, 0, shrinkage, false);
}

/** A part of the header that fades or moves as the header shrinks. */
export function ShrinkingView({ opacity, x, y, until = 1, style, ...rest }: ShrinkingViewProps) {
  const headerProgress = use(ShrinkProgressContext)!;
  const animatedStyle = useAnimatedStyle(() => {
    const progress = Math.min(1, headerProgress.value / until);
    const interpolate = ([from, to]: readonly [number, number]) => from + (to - from) * progress;
    const currentOpacity = Math.max(0, interpolate(opacity ?? [1, 1]));
    return {
      opacity: currentOpacity,
      pointerEvents: currentOpacity === 0 ? ('none' as const) : ('box-none' as const),
      transform: [{ translateX: interpolate(x ?? [0, 0]) }, { translateY: interpolate(y ?? [0, 0]) }],
    };
  });
  return <Animated.View {...rest} style={[style, animatedStyle]} />;
}

const styles = StyleSheet.create({
  // Keeps this view above the rest of the list's header, which scrolls behind it.
  header: { zIndex: 1 },
  // Also covers the parts that are moved down from the bar: Android ignores taps outside of a parent's bounds.
  bar: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0, height: 240, pointerEvents: 'box-none' },
});
