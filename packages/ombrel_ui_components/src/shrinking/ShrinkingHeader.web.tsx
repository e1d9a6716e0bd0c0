import { createContext, use, useLayoutEffect, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainView } from '../layout/PlainView';
import type {
  ShrinkingHeader as HeaderOnPhones,
  ShrinkingView as ViewOnPhones,
  ShrinkOnScroll as AroundOnPhones,
  ShrinkTogether as TogetherOnPhones,
} from './ShrinkingHeader';

/** Headers that stand beside each other. */
class Together {
  readonly #others = new Set<(pushed: number) => void>();
  /** How far the one in front is pushed up. */
  #pushed = 0;

  push(pushed: number) {
    this.#pushed = pushed;
    for (const take of this.#others) take(pushed);
  }

  /** Lets a header take the place of the one in front, and follow it as long as it is another. */
  join(take: (pushed: number) => void, isInFront: boolean) {
    take(this.#pushed);
    if (!isInFront) this.#others.add(take);
    return () => void this.#others.delete(take);
  }
}

const TogetherContext = createContext<Together | undefined>(undefined);
const IsInFront = createContext(true);

export const ShrinkTogether: typeof TogetherOnPhones = ({ children }) => {
  const [together] = useState(() => new Together());
  return <TogetherContext value={together}>{children}</TogetherContext>;
};

/** In browsers the header finds what it scrolls in by itself. */
export const ShrinkOnScroll: typeof AroundOnPhones = ({ children, isInFront = true }) => (
  <IsInFront value={isInFront}>{children}</IsInFront>
);

/** The browser itself holds it and its bar, so that they never tremble. Only the rest follows the scroll a little later. */
export const ShrinkingHeader: typeof HeaderOnPhones = ({ collapsedHeight, bar, children, style }) => {
  const [height, setHeight] = useState(0);
  const way = Math.max(1, height - collapsedHeight);
  const header = useRef<ComponentRef<typeof View>>(null);
  const together = use(TogetherContext);
  const isInFront = use(IsInFront);
  useLayoutEffect(() => {
    const element = header.current as unknown as HTMLElement;
    if (height === 0) {
      // Measured before it is drawn, so that a list that comes straight to the front stands as the one before it.
      setHeight(element.getBoundingClientRect().height);
      return () => {};
    }
    const scroller = scrollerOf(element);
    // One with few rows would show its header whole again.
    if (together) (scroller.firstElementChild as HTMLElement).style.minHeight = `calc(100% + ${way}px)`;
    const follow = () => {
      const shrunk = Math.min(1, Math.max(0, scroller.scrollTop / way));
      element.style.setProperty('--shrunk', String(shrunk));
      for (const part of element.querySelectorAll<HTMLElement>('[data-gone-at]'))
        part.style.pointerEvents = shrunk >= Number(part.dataset.goneAt) ? 'none' : '';
      if (isInFront) together?.push(Math.min(scroller.scrollTop, way));
    };
    // Where one has read on below the header, the place counts more.
    const takePlace = (pushed: number) => {
      if (scroller.scrollTop <= way) scroller.scrollTop = pushed;
    };
    const leave = together?.join(takePlace, isInFront);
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
      // Below another page it has no height.
      onLayout={({ nativeEvent }) => setHeight((before) => nativeEvent.layout.height || before)}
      // Until it is measured it would stand too low, and move away under a finger.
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
  // Only a sheet of styles lets taps through between what stands in it.
  bars: { top: 0, zIndex: 1, pointerEvents: 'box-none' },
});
