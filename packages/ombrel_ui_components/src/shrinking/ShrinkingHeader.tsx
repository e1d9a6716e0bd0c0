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
  readonly setLeastWay: (way: number) => void;
}

const ScrollContext = createContext<Scroll | undefined>(undefined);
/** The points by which the visible list's header has shrunk. The headers of the hidden lists follow. */
const PushedTogether = createContext<SharedValue<number> | undefined>(undefined);
/** How far the header has shrunk, from 0 to 1. */
const Shrunk = createContext<SharedValue<number> | undefined>(undefined);

/** Wraps several lists with the same header, so that the header keeps its size when the user switches lists. */
export function SyncedShrinkingHeaders({ children }: { children: ReactNode }) {
  return <PushedTogether value={useSharedValue(0)}>{children}</PushedTogether>;
}

type AroundProps = { children: ReactNode; isInFront?: boolean };

/** Wraps a paged list whose header shrinks on scroll. */
export function ShrinkOnScroll({ children, isInFront = true }: AroundProps) {
  const scroller = useAnimatedRef<Scroller>();
  const offset = useScrollOffset(scroller);
  const [minScrollDistance, setLeastWay] = useState(0);
  return (
    <ScrollViewContext value={innerScroller}>
      <ScrollContext value={{ scroller, offset, isInFront, minScrollDistance, setLeastWay }}>
        {children}
      </ScrollContext>
    </ScrollViewContext>
  );
}

function FollowedScroller({ ref, onLayout, contentContainerStyle, ...rest }: ScrollerProps) {
  const { scroller, minScrollDistance } = use(ScrollContext)!;
  const [height, setHeight] = useState(0);
  return (
    <Animated.ScrollView
      {...rest}
      ref={(view: Scroller | null) => {
        if (view) scroller(view);
        hand(ref, view);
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
const innerScroller = (props: ScrollerProps) => <FollowedScroller {...props} />;

function hand<View>(ref: Ref<View> | undefined, view: View | null) {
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
  const way = Math.max(1, height - collapsedHeight);
  useShrinkTogether(scroll, way);
  const shrunk = useDerivedValue(() => Math.min(1, Math.max(0, offset.value / way)));
  const stays = useAnimatedStyle(() => ({ transform: [{ translateY: Math.max(0, offset.value - way) }] }));
  const barStays = useAnimatedStyle(() => ({ transform: [{ translateY: shrunk.value * way }] }));
  return (
    <Shrunk value={shrunk}>
      <Animated.View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[styles.header, style, stays]}
      >
        <Animated.View style={[styles.bar, barStays]}>{bar}</Animated.View>
        {children}
      </Animated.View>
    </Shrunk>
  );
}

function useShrinkTogether(scroll: Scroll, way: number) {
  const { scroller, offset, isInFront, minScrollDistance, setLeastWay } = scroll;
  const alone = useSharedValue(0);
  const together = use(PushedTogether);
  const pushed = together ?? alone;
  useEffect(() => {
    // Without this, a list with too few rows to scroll that far would show its whole header again.
    if (together) setLeastWay(way);
  }, [together, way, setLeastWay]);
  useEffect(() => {
    if (isInFront) scheduleOnUI(matchOffset, scroller, offset, pushed.value, way);
    // Repeated when `minScrollDistance` changes, because only then can the list scroll far enough.
  }, [isInFront, scroller, offset, pushed, way, minScrollDistance]);
  useAnimatedReaction(
    () => (isInFront ? Math.min(offset.value, way) : pushed.value),
    (now) => {
      if (isInFront) pushed.value = now;
      else matchOffset(scroller, offset, now, way);
    },
  );
}

/** Matches the list to the header in front. A list that is scrolled further than its header keeps its position. */
function matchOffset(
  scroller: AnimatedRef<Scroller>,
  offset: SharedValue<number>,
  pushed: number,
  way: number,
) {
  'worklet';
  if (offset.value <= way && offset.value !== pushed) scrollTo(scroller, 0, pushed, false);
}

/** A part of the header that fades or moves as the header shrinks. */
export function ShrinkingView({ opacity, x, y, until = 1, style, ...rest }: ShrinkingViewProps) {
  const shrunk = use(Shrunk)!;
  const moving = useAnimatedStyle(() => {
    const at = Math.min(1, shrunk.value / until);
    const between = ([from, to]: readonly [number, number]) => from + (to - from) * at;
    const seen = Math.max(0, between(opacity ?? [1, 1]));
    return {
      opacity: seen,
      pointerEvents: seen === 0 ? ('none' as const) : ('box-none' as const),
      transform: [{ translateX: between(x ?? [0, 0]) }, { translateY: between(y ?? [0, 0]) }],
    };
  });
  return <Animated.View {...rest} style={[style, moving]} />;
}

const styles = StyleSheet.create({
  // Keeps this view above the rest of the list's header, which scrolls behind it.
  header: { zIndex: 1 },
  // Also covers the parts that are moved down from the bar: Android ignores taps outside of a parent's bounds.
  bar: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0, height: 240, pointerEvents: 'box-none' },
});
