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
import { InnerScrollView } from '../layout/ScrollInside';
import type { ShrinkingViewProps } from './shrinkingProps';

type Scroller = ComponentRef<typeof ScrollView>;
type ScrollerProps = ComponentProps<typeof ScrollView>;

interface Scroll {
  readonly scroller: AnimatedRef<Scroller>;
  readonly offset: SharedValue<number>;
  readonly isInFront: boolean;
  /** How far the list scrolls at least. */
  readonly leastWay: number;
  readonly setLeastWay: (way: number) => void;
}

const ScrollContext = createContext<Scroll | undefined>(undefined);
/** How far the header in front is pushed up, for those beside it. */
const PushedTogether = createContext<SharedValue<number> | undefined>(undefined);
/** From 0 to 1. */
const Shrunk = createContext<SharedValue<number> | undefined>(undefined);

/** Stands around several lists with the same header, so that it stays as it is when another of them comes to the front. */
export function ShrinkTogether({ children }: { children: ReactNode }) {
  return <PushedTogether value={useSharedValue(0)}>{children}</PushedTogether>;
}

type AroundProps = { children: ReactNode; isInFront?: boolean };

/** Stands around a paged list whose header shrinks as one scrolls. */
export function ShrinkOnScroll({ children, isInFront = true }: AroundProps) {
  const scroller = useAnimatedRef<Scroller>();
  const offset = useScrollOffset(scroller);
  const [leastWay, setLeastWay] = useState(0);
  return (
    <InnerScrollView value={innerScroller}>
      <ScrollContext value={{ scroller, offset, isInFront, leastWay, setLeastWay }}>{children}</ScrollContext>
    </InnerScrollView>
  );
}

function FollowedScroller({ ref, onLayout, contentContainerStyle, ...rest }: ScrollerProps) {
  const { scroller, leastWay } = use(ScrollContext)!;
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
      contentContainerStyle={[contentContainerStyle, leastWay > 0 && { minHeight: height + leastWay }]}
    />
  );
}
const innerScroller = (props: ScrollerProps) => <FollowedScroller {...props} />;

function hand<View>(ref: Ref<View> | undefined, view: View | null) {
  if (typeof ref === 'function') ref(view);
  else if (ref) ref.current = view;
}

type ShrinkingHeaderProps = {
  /** What stays of it at the upper edge. */
  collapsedHeight: number;
  /** Stays where it is, above what scrolls away below it. */
  bar: ReactNode;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The header of a list: it scrolls up as far as its bar, and stays there. A drag that begins on it scrolls the list. */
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
  const { scroller, offset, isInFront, leastWay, setLeastWay } = scroll;
  const alone = useSharedValue(0);
  const together = use(PushedTogether);
  const pushed = together ?? alone;
  useEffect(() => {
    // With too few rows to scroll that far, a list would show its header whole again.
    if (together) setLeastWay(way);
  }, [together, way, setLeastWay]);
  useEffect(() => {
    if (isInFront) scheduleOnUI(takePlace, scroller, offset, pushed.value, way);
    // Once it can scroll so far.
  }, [isInFront, scroller, offset, pushed, way, leastWay]);
  useAnimatedReaction(
    () => (isInFront ? Math.min(offset.value, way) : pushed.value),
    (now) => {
      if (isInFront) pushed.value = now;
      else takePlace(scroller, offset, now, way);
    },
  );
}

/** Where one has read on below the header, the place counts more. */
function takePlace(
  scroller: AnimatedRef<Scroller>,
  offset: SharedValue<number>,
  pushed: number,
  way: number,
) {
  'worklet';
  if (offset.value <= way && offset.value !== pushed) scrollTo(scroller, 0, pushed, false);
}

/** A part of the header that changes as it shrinks. */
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
  // What follows it in the list's header moves up behind it.
  header: { zIndex: 1 },
  // As high as all that begins in it: Android looks for taps only within.
  bar: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0, height: 240, pointerEvents: 'box-none' },
});
