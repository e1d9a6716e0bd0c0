import { useEffectEvent, useLayoutEffect, useRef, useSyncExternalStore, type ComponentRef } from 'react';
import { useWindowDimensions, type Text } from 'react-native';

/**
 * Browsers don't report lines, so they are found by measuring, before anything shows. `drawn` is the text on the
 * screen. What comes after the first `maxLines` lines is answered as one.
 */
export function useTextLines(onLines: (lines: string[]) => void, drawn: string, maxLines: number) {
  const ref = useRef<ComponentRef<typeof Text>>(null);
  const tell = useEffectEvent(onLines);
  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement;
    const look = () => {
      const lines = linesOf(element, maxLines);
      if (lines) tell(lines);
      return lines !== undefined;
    };
    if (look()) return undefined;
    // Below another page it has no size. It gets one when that page goes.
    const back = new ResizeObserver(() => look() && back.disconnect());
    back.observe(element);
    return () => back.disconnect();
  }, [drawn, maxLines]);
  return { ref };
}

/** Changes whenever texts may break into other lines than before: also when the app's font has come. */
export function useLineBreaks(): string {
  const hasFont = useSyncExternalStore(whenFontsCome, hasFontCome);
  return `${useWindowDimensions().width} ${hasFont}`;
}

/** Asked for once: the browser takes its time to answer, and lists ask for every text. */
let fontIsThere = false;
const hasFontCome = () => (fontIsThere ||= document.fonts.check('16px Figtree'));

function whenFontsCome(changed: () => void) {
  document.fonts.addEventListener('loadingdone', changed);
  return () => document.fonts.removeEventListener('loadingdone', changed);
}

/** On any line: the widest letters on the narrowest text. */
const lettersThatFit = 12;

/** Answers nothing while the page around the text is hidden. */
function linesOf(element: HTMLElement, maxLines: number): string[] | undefined {
  const text = element.textContent;
  // Lists are full of short texts, and to measure one the browser has to lay out the page.
  if (text.length <= maxLines * lettersThatFit && !text.includes('\n')) return [text];
  const lineHeight = parseFloat(getComputedStyle(element).lineHeight);
  const height = element.scrollHeight;
  if (height === 0) return undefined;
  if (!(height > (maxLines + 0.5) * lineHeight)) return [text];

  const heightUpTo = measureFrom(element);
  const ends = [0];
  while (ends.length <= maxLines) {
    let end = ends.at(-1)!;
    // The last place from which the text so far is still as high as this many lines.
    for (let step = 2 ** Math.floor(Math.log2(text.length)); step >= 1; step /= 2) {
      if (end + step <= text.length && heightUpTo(end + step) < (ends.length + 0.5) * lineHeight) end += step;
    }
    ends.push(end);
  }
  return [...ends, text.length].slice(1).map((end, i) => text.slice(ends[i], end));
}

/** Answers how high the text is up to a letter, across the links in it. */
function measureFrom(element: HTMLElement) {
  const nodes: CharacterData[] = [];
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  while (walker.nextNode()) nodes.push(walker.currentNode as CharacterData);
  const range = document.createRange();
  range.setStart(element, 0);
  return (letters: number) => {
    let rest = letters;
    const node = nodes.find(({ length }) => (rest -= length) <= 0)!;
    range.setEnd(node, rest + node.length);
    return range.getBoundingClientRect().height;
  };
}
