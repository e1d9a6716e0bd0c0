import {
  startTransition,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { useWindowDimensions, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import type { MessageScroller as OnPhones } from './MessageScroller';
import { nearNewest } from './nearNewest';
import { RowWindow, type Span } from './RowWindow';

/**
 * The message list for browsers. In its reversed column, browsers keep the distance from the end, so older messages
 * loaded at the top don't move the visible ones. Other changes are corrected before the browser paints. (The list for
 * phones would re-render all visible rows for each page of older messages.)
 */
export const MessageScroller: typeof OnPhones = (props) => {
  const { entries, renderEntry, top, scrollProps, onAway, corner, ref } = props;
  const scroller = useRef<HTMLDivElement>(null);
  const rows = useRef<HTMLDivElement>(null);
  const [rowWindow] = useState(() => new RowWindow());
  const [span, setSpan] = useState<Span>();
  const { height: screen } = useWindowDimensions();
  const drawn = rowWindow.toIndexes(entries, span, screen);
  const { from, to } = drawn;
  const shown = entries.slice(from, to);

  /** A visible row, and its last position on the screen. */
  const anchor = useRef<{ row: Element; top: number }>(undefined);
  const distance = useRef(0);

  /** Renders rows that come into view, and reports the scroll position. */
  const updateVisibleRows = () => {
    const { scrollTop, scrollHeight, clientHeight } = scroller.current!;
    // Hidden behind another page.
    if (clientHeight === 0) return;
    if (anchor.current) anchor.current.top += -scrollTop - distance.current;
    distance.current = -scrollTop;
    draw(rowWindow.nextRange(entries, drawn, distance.current, clientHeight));
    onAway(distance.current > clientHeight / 2);
    const nativeEvent = {
      contentOffset: { y: scrollHeight - clientHeight - distance.current },
      contentSize: { height: scrollHeight },
      layoutMeasurement: { height: clientHeight },
    };
    scrollProps.onScroll({ nativeEvent } as NativeSyntheticEvent<NativeScrollEvent>);
  };
  const draw = (next: { from: number; to: number }) => {
    if (next.from === from && next.to === to) return;
    shown.forEach(({ key }, i) =>
      rowWindow.measured(key, rows.current!.children[i]!.getBoundingClientRect().height),
    );
    const last = next.to === entries.length ? undefined : entries[next.to - 1]!.key;
    // As a transition, so that scrolling stays responsive.
    startTransition(() => setSpan({ first: entries[next.from]!.key, last }));
  };

  /** Scrolls the anchor row back to its last position. */
  const restoreAnchor = useEffectEvent(() => {
    const view = scroller.current!;
    if (view.clientHeight === 0) return;
    const edge = view.getBoundingClientRect().top;
    const { row, top: before } = anchor.current ?? {};
    const moved = row?.isConnected ? row.getBoundingClientRect().top - before! : 0;
    if (moved !== 0) view.scrollTop = distance.current < nearNewest ? 0 : view.scrollTop + moved;
    const inSight = [...rows.current!.children].find((one) => one.getBoundingClientRect().bottom > edge);
    anchor.current = inSight && { row: inSight, top: inSight.getBoundingClientRect().top };
    distance.current = -view.scrollTop;
  });
  useLayoutEffect(() => restoreAnchor(), [entries, from, to]);
  const lookAgain = useEffectEvent(updateVisibleRows);
  // Render further rows in the next frame.
  useEffect(() => {
    const frame = requestAnimationFrame(() => lookAgain());
    return () => cancelAnimationFrame(frame);
  }, [entries, from, to]);
  useEffect(() => {
    const observer = new ResizeObserver(() => {
      restoreAnchor();
      lookAgain();
    });
    observer.observe(scroller.current!);
    observer.observe(rows.current!);
    return () => observer.disconnect();
  }, []);

  useImperativeHandle(ref, () => ({
    showNewest() {
      const view = scroller.current!;
      const isFar = distance.current > 3 * view.clientHeight;
      view.scrollTo({ top: 0, behavior: isFar ? 'instant' : 'smooth' });
    },
  }));

  return (
    <div ref={scroller} onScroll={updateVisibleRows} onWheel={scrollProps.onWheel} style={styles.scroller}>
      <div style={styles.corner}>{corner}</div>
      <div style={styles.content}>
        {top}
        <div style={{ height: drawn.above }} />
        <div ref={rows}>
          {shown.map((entry) => (
            <div key={entry.key} style={apart}>
              {renderEntry(entry)}
            </div>
          ))}
        </div>
        <div style={{ height: drawn.below }} />
      </div>
    </div>
  );
};

/**
 * Each new message moves all others. With CSS containment, the browser doesn't repaint moved rows, which halves the
 * time. Without `overflow-clip-margin`, containment would cut off shadows and focus rings.
 */
const apart = CSS.supports('overflow-clip-margin', '1px')
  ? { contain: 'content', overflowClipMargin: '40px' }
  : undefined;

const styles = {
  scroller: {
    display: 'flex',
    flexDirection: 'column-reverse',
    flex: 1,
    minHeight: 0,
    overflowX: 'hidden',
    overflowY: 'auto',
    overflowAnchor: 'none',
    contain: 'strict',
  },
  content: { flexShrink: 0, paddingBottom: 25 },
  // Inside the list, so that the mouse wheel also works on it.
  corner: { position: 'sticky', bottom: 0, zIndex: 1 },
} as const;
