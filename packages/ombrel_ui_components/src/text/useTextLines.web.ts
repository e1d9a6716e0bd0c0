import { useEffectEvent, useLayoutEffect, useRef, useSyncExternalStore, type ComponentRef } from 'react';
import { useWindowDimensions, type Text } from 'react-native';

/**
 * Browsers don't report lines, so they are measured before the paint, each time `measureKey` changes. The text after
 * the first `maxLines` lines is reported as one line.
 */
export function useTextLines(onLines: (lines: string[]) => void, measureKey: string, maxLines: number) {
  const ref = useRef<ComponentRef<typeof Text>>(null);
  const reportLines = useEffectEvent(onLines);
  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement;
    const measure = () => {
      const lines = measureLines(element, maxLines);
      if (lines) reportLines(lines);
      return lines !== undefined;
    };
    if (measure()) return undefined;
    // While another page covers the text, it has no size. Measure again when it gets one.
    const resizeObserver = new ResizeObserver(() => measure() && resizeObserver.disconnect());
    resizeObserver.observe(element);
    return () => resizeObserver.disconnect();
  }, [measureKey, maxLines]);
  return { ref };
}

/** Returns a value that changes whenever texts may wrap differently, also when the app's font has loaded. */
export function useLineBreakKey(): string {
  const hasFont = useSyncExternalStore(subscribeToFonts, checkFont);
  return `${useWindowDimensions().width} ${hasFont}`;
}

/** Cached, because the check is slow and lists need it for every text. */
let isFontLoaded = false;
const checkFont = () => (isFontLoaded ||= document.fonts.check('16px Figtree'));

function subscribeToFonts(onChange: () => void) {
  document.fonts.addEventListener('loadingdone', onChange);
  return () => document.fonts.removeEventListener('loadingdone', onChange);
}

/** Number of characters that fit on any line, even the widest ones in the narrowest text. */
const minLineLength = 12;

/** Returns undefined while the page around the text is hidden. */
function measureLines(element: HTMLElement, maxLines: number): string[] | undefined {
  const text = element.textContent;
  // Don't measure short texts: lists are full of them, and each measurement forces the browser to lay out the page.
  if (text.length <= maxLines * minLineLength && !text.includes('\n')) return [text];
  const lineHeight = parseFloat(getComputedStyle(element).lineHeight);
  const height = element.scrollHeight;
  if (height === 0) return undefined;
  if (!(height > (maxLines + 0.5) * lineHeight)) return [text];

  const measureHeightUpTo = createHeightMeasurement(element);
  const ends = [0];
  while (ends.length <= maxLines) {
    let end = ends.at(-1)!;
    // Binary search for the last position up to which the text is as high as this many lines.
    for (let step = 2 ** Math.floor(Math.log2(text.length)); step >= 1; step /= 2) {
      if (end + step <= text.length && measureHeightUpTo(end + step) < (ends.length + 0.5) * lineHeight)
        end += step;
    }
    ends.push(end);
  }
  return [...ends, text.length].slice(1).map((end, i) => text.slice(ends[i], end));
}

/** Returns a function that measures the height of the text up to a character. Links in the text are included. */
function createHeightMeasurement(element: HTMLElement) {
  const nodes: CharacterData[] = [];
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  while (walker.nextNode()) nodes.push(walker.currentNode as CharacterData);
  const range = document.createRange();
  range.setStart(element, 0);
  return (position: number) => {
    let remaining = position;
    const node = nodes.find(({ length }) => (remaining -= length) <= 0)!;
    range.setEnd(node, remaining + node.length);
    return range.getBoundingClientRect().height;
  };
}
