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
import { nearNewestDistance } from './nearNewestDistance';
import { RowWindow, type RowSpan } from './RowWindow';

/**
 * The message list for browsers. In its reversed column, browsers keep the distance from the end, so older messages
 * loaded at the top don't move the visible ones. Other changes are corrected before the browser paints. (The list for
 * phones would re-render all visible rows for each page of older messages.)
 */
export const MessageScroller: typeof OnPhones = (props) => {
  const { entries, renderEntry, top, scrollProps, onFarFromNewest, corner, ref } = props;
  const scroller = useRef<HTMLDivElement>(null);
  const rows = useRef<HTMLDivElement>(null);
  const [rowWindow] = useState(() => new RowWindow());
  const [span, setSpan] = useState<RowSpan>();
  const { height: screenHeight } = useWindowDimensions();
  const renderedRange = rowWindow.toIndexes(entries, span, screenHeight);
  const { from, to } = renderedRange;
  const renderedEntries = entries.slice(from, to);

  /** A visible row, and its last position on the screen. */
  const anchor = useRef<{ row: Element; top: number }>(undefined);
  const distanceToNewest = useRef(0);

  /** Renders rows that come into view, and reports the scroll position. */
  const updateVisibleRows = () => {
    const { scrollTop, scrollHeight, clientHeight } = scroller.current!;
    // Hidden behind another page.
    if (clientHeight === 0) return;
    if (anchor.current) anchor.current.top += -scrollTop - distanceToNewest.current;
    distanceToNewest.current = -scrollTop;
    renderRange(rowWindow.nextRange(entries, renderedRange, distanceToNewest.current, clientHeight));
    onFarFromNewest(distanceToNewest.current > clientHeight / 2);
    const nativeEvent = {
      contentOffset: { y: scrollHeight - clientHeight - distanceToNewest.current },
      contentSize: { height: scrollHeight },
      layoutMeasurement: { height: clientHeight },
    };
    scrollProps.onScroll({ nativeEvent } as NativeSyntheticEvent<NativeScrollEvent>);
  };
  const renderRange = (next: { from: number; to: number }) => {
    if (next.from === from && next.to === to) return;
    renderedEntries.forEach(({ key }, i) =>
      rowWindow.setHeight(key, rows.current!.children[i]!.getBoundingClientRect().height),
    );
    const last = next.to === entries.length ? undefined : entries[next.to - 1]!.key;
    // As a transition, so that scrolling stays responsive.
    startTransition(() => setSpan({ first: entries[next.from]!.key, last }));
  };

  /** Scrolls the anchor row back to its last position. */
  const restoreAnchor = useEffectEvent(() => {
    const container = scroller.current!;
    if (container.clientHeight === 0) return;
    const topEdge = container.getBoundingClientRect().top;
    const { row, top: topBefore } = anchor.current ?? {};
    const movedBy = row?.isConnected ? row.getBoundingClientRect().top - topBefore! : 0;
    if (movedBy !== 0)
      container.scrollTop = distanceToNewest.current < nearNewestDistance ? 0 : container.scrollTop + movedBy;
    const firstVisibleRow = [...rows.current!.children].find(
      (element) => element.getBoundingClientRect().bottom > topEdge,
    );
    anchor.current = firstVisibleRow && {
      row: firstVisibleRow,
      top: firstVisibleRow.getBoundingClientRect().top,
    };
    distanceToNewest.current = -container.scrollTop;
  });
  useLayoutEffect(() => restoreAnchor(), [entries, from, to]);
  const updateRows = useEffectEvent(updateVisibleRows);
  // Render further rows in the next frame.
  useEffect(() => {
    const frame = requestAnimationFrame(() => updateRows());
    return () => cancelAnimationFrame(frame);
  }, [entries, from, to]);
  useEffect(() => {
    const observer = new ResizeObserver(() => {
      restoreAnchor();
      updateRows();
    });
    observer.observe(scroller.current!);
    observer.observe(rows.current!);
    return () => observer.disconnect();
  }, []);

  useImperativeHandle(ref, () => ({
    showNewest() {
      const container = scroller.current!;
      const isFar = distanceToNewest.current > 3 * container.clientHeight;
      container.scrollTo({ top: 0, behavior: isFar ? 'instant' : 'smooth' });
    },
  }));

  return (
    <div ref={scroller} onScroll={updateVisibleRows} onWheel={scrollProps.onWheel} style={styles.scroller}>
      <div style={styles.corner}>{corner}</div>
      <div style={styles.content}>
        {top}
        <div style={{ height: renderedRange.above }} />
        <div ref={rows}>
          {renderedEntries.map((entry) => (
            <div key={entry.key} style={containment}>
              {renderEntry(entry)}
            </div>
          ))}
        </div>
        <div style={{ height: renderedRange.below }} />
      </div>
    </div>
  );
};

/**
 * Each new message moves all others. With CSS containment, the browser doesn't repaint moved rows, which halves the
 * time. Without `overflow-clip-margin`, containment would cut off shadows and focus rings.
 */
const containment = CSS.supports('overflow-clip-margin', '1px')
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
