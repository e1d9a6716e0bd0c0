import { createContext, use, useLayoutEffect, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainView } from '../layout/PlainView';
import type {
  ShrinkingHeader as HeaderOnPhones,
  ShrinkingView as ViewOnPhones,
  ShrinkOnScroll as AroundOnPhones,
  SyncedShrinkingHeaders as TogetherOnPhones,
} from './ShrinkingHeader';

/** Synchronizes the headers of lists that are next to each other. */
class HeaderSync {
  readonly #others = new Set<(pushed: number) => void>();
  /** How many points the header in front has shrunk by. */
  #pushed = 0;

  push(pushed: number) {
    this.#pushed = pushed;
    for (const take of this.#others) take(pushed);
  }

  /** Matches a header to the one in front, and keeps it in sync with it. Returns an unsubscribe function. */
  join(take: (pushed: number) => void, isInFront: boolean) {
    take(this.#pushed);
    if (!isInFront) this.#others.add(take);
    return () => void this.#others.delete(take);
  }
}

const HeaderSyncContext = createContext<HeaderSync | undefined>(undefined);
const IsInFront = createContext(true);

export const SyncedShrinkingHeaders: typeof TogetherOnPhones = ({ children }) => {
  const [together] = useState(() => new HeaderSync());
  return <HeaderSyncContext value={together}>{children}</HeaderSyncContext>;
};

/** In browsers the header finds its scroll container by itself. */
export const ShrinkOnScroll: typeof AroundOnPhones = ({ children, isInFront = true }) => (
  <IsInFront value={isInFront}>{children}</IsInFront>
);

/** The header and its bar are sticky, so that they never jitter. Other parts follow scroll events, slightly delayed. */
export const ShrinkingHeader: typeof HeaderOnPhones = ({ collapsedHeight, bar, children, style }) => {
  const [height, setHeight] = useState(0);
  const way = Math.max(1, height - collapsedHeight);
  const header = useRef<ComponentRef<typeof View>>(null);
  const together = use(HeaderSyncContext);
  const isInFront = use(IsInFront);
  useLayoutEffect(() => {
    const element = header.current as unknown as HTMLElement;
    if (height === 0) {
      // Measured before the first paint, so that a list that opens in front matches the previous one at once.
      setHeight(element.getBoundingClientRect().height);
      return () => {};
    }
    const scroller = scrollerOf(element);
    // Without this minimum height, a list with few rows would show its whole header again.
    if (together) (scroller.firstElementChild as HTMLElement).style.minHeight = `calc(100% + ${way}px)`;
    const follow = () => {
      const shrunk = Math.min(1, Math.max(0, scroller.scrollTop / way));
      element.style.setProperty('--shrunk', String(shrunk));
      for (const part of element.querySelectorAll<HTMLElement>('[data-gone-at]'))
        part.style.pointerEvents = shrunk >= Number(part.dataset.goneAt) ? 'none' : '';
      if (isInFront) together?.push(Math.min(scroller.scrollTop, way));
    };
    // A list that is scrolled further than its header keeps its position.
    const matchOffset = (pushed: number) => {
      if (scroller.scrollTop <= way) scroller.scrollTop = pushed;
    };
    const leave = together?.join(matchOffset, isInFront);
    follow();
    scroller.addEventListener('scroll', follow, { passive: true });
    return () => {
      leave?.();
      scroller.removeEventListener('scroll', follow);
    };
  }, [height, way, together, isInFront]);
  return (
    <View
      ref={header}
      // The height is 0 while another page covers the header.
      onLayout={({ nativeEvent }) => setHeight((before) => nativeEvent.layout.height || before)}
      // Never above 0: before it is measured, the header would be too low, and then move away under the user's finger.
      style={[style, stays, { top: Math.min(0, collapsedHeight - height), zIndex: 1 }]}
    >
      <PlainView style={[stays, bars, { height: collapsedHeight, marginBottom: -collapsedHeight }]}>
        {bar}
      </PlainView>
      {children}
    </View>
  );
};

export const ShrinkingView: typeof ViewOnPhones = ({ opacity, x, y, until = 1, style, children }) => {
  const between = ([from, to]: readonly [number, number], unit = '') =>
    `calc(${from}${unit} + ${to - from}${unit} * min(1, var(--shrunk, 0) / ${until}))`;
  const moving: object = {
    ...(opacity && { opacity: between(opacity) }),
    ...((x ?? y) && { transform: `translate(${between(x ?? still, 'px')}, ${between(y ?? still, 'px')})` }),
  };
  return (
    <View {...(opacity?.[1] === 0 && { dataSet: { goneAt: until } })} style={[style, moving]}>
      {children}
    </View>
  );
};

function scrollerOf(element: HTMLElement): Element {
  for (let outer = element.parentElement; outer; outer = outer.parentElement)
    if (/auto|scroll/.test(getComputedStyle(outer).overflowY)) return outer;
  return document.documentElement;
}

const still = [0, 0] as const;
const stays: object = { position: 'sticky' };
const { bars } = StyleSheet.create({
  // Browsers support `box-none` only through `StyleSheet.create`.
  bars: { top: 0, zIndex: 1, pointerEvents: 'box-none' },
});
