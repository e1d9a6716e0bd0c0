// The scroll positions of views, their limits, and scrolling by the system.
import type { Platform, View } from '../types.ts';
import type { Events } from './events.ts';
import { boxOf, isWithin } from './positions.ts';

const contentOf = (view: View) => view.children.find(({ name }) => name !== 'PullToRefreshView');

/** The row that a list keeps in place when its layout changes (`maintainVisibleContentPosition`), and its position. */
export function anchorOf(view: View) {
  const { minIndexForVisible } = view.props.maintainVisibleContentPosition ?? {};
  if (!view.isScroll || minIndexForVisible === undefined) return undefined;
  const rows =
    contentOf(view)
      ?.children.slice(minIndexForVisible)
      .filter(({ isPlaced }) => isPlaced) ?? [];
  const row = rows.find(({ frame }) => frame.y + frame.height > view.scroll.y) ?? rows.at(-1);
  return row && { row, y: row.frame.y };
}
type Anchor = ReturnType<typeof anchorOf>;

export function limits(view: View) {
  const content = contentOf(view)?.frame ?? { width: 0, height: 0 };
  const { top = 0, bottom = 0 } = view.props.contentInset ?? {};
  return {
    x: Math.max(0, content.width - view.frame.width),
    y: Math.max(0, content.height + top + bottom - view.frame.height),
    content,
  };
}

export function scrollEvent(view: View) {
  const { content } = limits(view);
  return {
    contentOffset: view.scroll,
    contentSize: { width: content.width, height: content.height },
    layoutMeasurement: { width: view.frame.width, height: view.frame.height },
    contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
    zoomScale: 1,
    velocity: { x: 0, y: 0 },
    responderIgnoreScroll: true,
  };
}

interface Options {
  platform: Platform;
  send: Events['send'];
  /** The field that has the focus. */
  focused: () => View | undefined;
}
export type Scrolling = ReturnType<typeof createScrolling>;

export function createScrolling({ platform, send, focused }: Options) {
  function scrollTo(view: View, x: number, y: number) {
    const most = limits(view);
    const next = { x: Math.min(Math.max(0, x), most.x), y: Math.min(Math.max(0, y), most.y) };
    const isMoved = next.x !== view.scroll.x || next.y !== view.scroll.y;
    view.scroll = next;
    if (isMoved) send(view, 'topScroll', scrollEvent(view), 8);
  }

  return {
    scrollTo,
    /** Keeps the anchor in place. Android also keeps the focused field visible when the height of a list shrinks. */
    keepPlace(view: View, oldHeight: number, anchor: Anchor) {
      const moved = anchor ? anchor.row.frame.y - anchor.y : 0;
      const { autoscrollToTopThreshold = -1 } = view.props.maintainVisibleContentPosition ?? {};
      if (moved !== 0) {
        const isAtTop = view.scroll.y <= autoscrollToTopThreshold;
        scrollTo(view, view.scroll.x, isAtTop ? 0 : view.scroll.y + moved);
      }
      const field = focused();
      let hidden = 0;
      if (platform === 'android' && view.frame.height < oldHeight && field && isWithin(field, view)) {
        const end = boxOf(field).y + field.frame.height - boxOf(view).y;
        if (end <= oldHeight) hidden = Math.max(0, end - view.frame.height);
      }
      scrollTo(view, view.scroll.x, view.scroll.y + hidden);
    },
    /** On Android, scrolls to a field that gets the focus. */
    scrollToFocused(view: View) {
      if (platform !== 'android') return;
      let scroller = view.parent;
      while (scroller && !scroller.isScroll) scroller = scroller.parent;
      if (!scroller) return;
      const [field, room] = [boxOf(view), boxOf(scroller)];
      const below = field.y + field.height - room.y - room.height;
      const above = room.y - field.y;
      if (below > 0) scrollTo(scroller, scroller.scroll.x, scroller.scroll.y + below);
      else if (above > 0) scrollTo(scroller, scroller.scroll.x, scroller.scroll.y - above);
    },
  };
}
