import { createContext, use, useLayoutEffect, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainView } from '../layout/PlainView';
import type {
  ShrinkingHeader as HeaderOnPhones,
  ShrinkingView as ViewOnPhones,
  ShrinkOnScroll as ShrinkOnScrollOnPhones,
  SyncedShrinkingHeaders as SyncedHeadersOnPhones,
} from './ShrinkingHeader';

/** Synchronizes the headers of lists that are next to each other. */
class HeaderSync {
  readonly #listeners = new Set<(shrinkage: number) => void>();
  /** How many points the header in front has shrunk by. */
  #shrinkage = 0;

  setShrinkage(shrinkage: number) {
    this.#shrinkage = shrinkage;
    for (const listener of this.#listeners) listener(shrinkage);
  }

  /**
   * Calls `listener` with the current shrinkage and, unless its own header is the one in front, with each later one.
   * Returns an unsubscribe function.
   */
  subscribe(listener: (shrinkage: number) => void, isInFront: boolean) {
    listener(this.#shrinkage);
    if (!isInFront) this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  }
}

const HeaderSyncContext = createContext<HeaderSync | undefined>(undefined);
const IsInFrontContext = createContext(true);

export const SyncedShrinkingHeaders: typeof SyncedHeadersOnPhones = ({ children }) => {
  const [sync] = useState(() => new HeaderSync());
  return <HeaderSyncContext value={sync}>{children}</HeaderSyncContext>;
};

/** In browsers the header finds its scroll container by itself. */
export const ShrinkOnScroll: typeof ShrinkOnScrollOnPhones = ({ children, isInFront = true }) => (
  <IsInFrontContext value={isInFront}>{children}</IsInFrontContext>
);

/** The header and its bar are sticky, so that they never jitter. Other parts follow scroll events, slightly delayed. */
export const ShrinkingHeader: typeof HeaderOnPhones = ({ collapsedHeight, bar, children, style }) => {
  const [height, setHeight] = useState(0);
  const shrinkDistance = Math.max(1, height - collapsedHeight);
  const header = useRef<ComponentRef<typeof View>>(null);
  const sync = use(HeaderSyncContext);
  const isInFront = use(IsInFrontContext);
  useLayoutEffect(() => {
    const element = header.current as unknown as HTMLElement;
    if (height === 0) {
      // Measure before the first paint: after a switch to another list, its header has the size of the previous one at once.
      setHeight(element.getBoundingClientRect().height);
      return () => {};
    }
    const scroller = findScroller(element);
    // Without this minimum height, a list with few rows would show its whole header again.
    if (sync)
      (scroller.firstElementChild as HTMLElement).style.minHeight = `calc(100% + ${shrinkDistance}px)`;
    const onScroll = () => {
      const progress = Math.min(1, Math.max(0, scroller.scrollTop / shrinkDistance));
      element.style.setProperty('--shrunk', String(progress));
      for (const part of element.querySelectorAll<HTMLElement>('[data-hidden-at]'))
        part.style.pointerEvents = progress >= Number(part.dataset.hiddenAt) ? 'none' : '';
      if (isInFront) sync?.setShrinkage(Math.min(scroller.scrollTop, shrinkDistance));
    };
    // A list that is scrolled further than its header keeps its position.
    const matchOffset = (shrinkage: number) => {
      if (scroller.scrollTop <= shrinkDistance) scroller.scrollTop = shrinkage;
    };
    const unsubscribe = sync?.subscribe(matchOffset, isInFront);
    onScroll();
    scroller.addEventListener('scroll', onScroll, { passive: true });
    return () => {
      unsubscribe?.();
      scroller.removeEventListener('scroll', onScroll);
    };
  }, [height, shrinkDistance, sync, isInFront]);
  return (
    <View
      ref={header}
      // The height is 0 while another page covers the header.
      onLayout={({ nativeEvent }) => setHeight((before) => nativeEvent.layout.height || before)}
      // Never above 0: before it is measured, the header would be too low, and then move away under the user's finger.
      style={[style, sticky, { top: Math.min(0, collapsedHeight - height), zIndex: 1 }]}
    >
      <PlainView style={[sticky, styles.bar, { height: collapsedHeight, marginBottom: -collapsedHeight }]}>
        {bar}
      </PlainView>
      {children}
    </View>
  );
};

export const ShrinkingView: typeof ViewOnPhones = ({ opacity, x, y, until = 1, style, children }) => {
  const interpolate = ([from, to]: readonly [number, number], unit = '') =>
    `calc(${from}${unit} + ${to - from}${unit} * min(1, var(--shrunk, 0) / ${until}))`;
  const animatedStyle: object = {
    ...(opacity && { opacity: interpolate(opacity) }),
    ...((x ?? y) && {
      transform: `translate(${interpolate(x ?? noOffset, 'px')}, ${interpolate(y ?? noOffset, 'px')})`,
    }),
  };
  return (
    <View {...(opacity?.[1] === 0 && { dataSet: { hiddenAt: until } })} style={[style, animatedStyle]}>
      {children}
    </View>
  );
};

function findScroller(element: HTMLElement): Element {
  for (let outer = element.parentElement; outer; outer = outer.parentElement)
    if (/auto|scroll/.test(getComputedStyle(outer).overflowY)) return outer;
  return document.documentElement;
}

const noOffset = [0, 0] as const;
const sticky: object = { position: 'sticky' };
const styles = StyleSheet.create({
  // Browsers support `box-none` only through `StyleSheet.create`.
  bar: { top: 0, zIndex: 1, pointerEvents: 'box-none' },
});
