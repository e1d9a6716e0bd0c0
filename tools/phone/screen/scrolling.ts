// The scroll positions of views, their limits, and scrolling by the system.
import type { Platform, View } from '../types.ts';
import type { Events } from './events.ts';
import { boxOf, isWithin } from './positions.ts';

/**
 * The content is the first child that isn't the control for pulling to refresh.
 */
const contentViewOf = (view: View) => view.children.find(({ name }) => name !== 'PullToRefreshView');

/** The row that a list keeps in place when its layout changes (`maintainVisibleContentPosition`), and its position. */
export function findAnchor(view: View) {
  const { minIndexForVisible } = view.props.maintainVisibleContentPosition ?? {};
  if (!view.isScrollView || minIndexForVisible === undefined) return undefined;
  // Rows that haven't been placed yet have no old position to compare with, so they can't be the
  // anchor.
  const rows =
    contentViewOf(view)
      ?.children.slice(minIndexForVisible)
      .filter(({ isPlaced }) => isPlaced) ?? [];
  // Takes the first row that ends below the top of the visible area. With rows of 100 and a scroll
  // position of 250, that is the one from 200 to 300. If all rows end above it, the last one is
  // used.
  const row = rows.find(({ frame }) => frame.y + frame.height > view.scroll.y) ?? rows.at(-1);
  // `y` is stored as a number because the layout replaces the row's frame afterwards.
  return row && { row, y: row.frame.y };
}
type Anchor = ReturnType<typeof findAnchor>;

/**
 * The largest scroll position in each direction. A content height of 1000 with insets of 20 and 30
 * in a view of 600 gives 450. Content that is smaller than the view gives 0.
 */
export function scrollLimitsOf(view: View) {
  const content = contentViewOf(view)?.frame ?? { width: 0, height: 0 };
  const { top = 0, bottom = 0 } = view.props.contentInset ?? {};
  return {
    x: Math.max(0, content.width - view.frame.width),
    y: Math.max(0, content.height + top + bottom - view.frame.height),
    content,
  };
}

export function createScrollEvent(view: View) {
  const { content } = scrollLimitsOf(view);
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
  getFocusedField: () => View | undefined;
}
export type Scrolling = ReturnType<typeof createScrolling>;

export function createScrolling({ platform, send, getFocusedField }: Options) {
  // Limits the position to the valid range. It is stored before the event is sent, because
  // `createScrollEvent` reads it from the view. There is no event if the position stays the same.
  function scrollTo(view: View, x: number, y: number) {
    const limits = scrollLimitsOf(view);
    const position = { x: Math.min(Math.max(0, x), limits.x), y: Math.min(Math.max(0, y), limits.y) };
    const isMoved = position.x !== view.scroll.x || position.y !== view.scroll.y;
    view.scroll = position;
    if (isMoved) send(view, 'topScroll', createScrollEvent(view), 8);
  }

  return {
    scrollTo,
    /** Keeps the anchor in place. Android also keeps the focused field visible when the height of a list shrinks. */
    keepScrollPosition(view: View, oldHeight: number, anchor: Anchor) {
      // Needs the new frames. If a row of 80 is inserted above the anchor, the shift is 80 and a
      // scroll position of 250 becomes 330, so the same rows stay visible.
      const anchorShift = anchor ? anchor.row.frame.y - anchor.y : 0;
      // `scrollTo` gives no negative positions, so with the default of -1 the list doesn't jump to
      // the top.
      const { autoscrollToTopThreshold = -1 } = view.props.maintainVisibleContentPosition ?? {};
      if (anchorShift !== 0) {
        const isAtTop = view.scroll.y <= autoscrollToTopThreshold;
        scrollTo(view, view.scroll.x, isAtTop ? 0 : view.scroll.y + anchorShift);
      }
      const field = getFocusedField();
      let hiddenHeight = 0;
      if (platform === 'android' && view.frame.height < oldHeight && field && isWithin(field, view)) {
        // The bottom of the field, measured from the top of the list. The field counts just if it
        // was within the old height: with a bottom of 500, a shrink from 600 to 350 hides 150, and
        // the list scrolls by that much.
        const fieldBottom = boxOf(field).y + field.frame.height - boxOf(view).y;
        if (fieldBottom <= oldHeight) hiddenHeight = Math.max(0, fieldBottom - view.frame.height);
      }
      // Also needed when nothing is hidden: it brings the position back into the limits if the
      // content has become shorter.
      scrollTo(view, view.scroll.x, view.scroll.y + hiddenHeight);
    },
    /** On Android, scrolls to a field that gets the focus. */
    scrollToFocused(view: View) {
      if (platform !== 'android') return;
      let scrollView = view.parent;
      while (scrollView && !scrollView.isScrollView) scrollView = scrollView.parent;
      if (!scrollView) return;
      const [fieldBox, visibleBox] = [boxOf(view), boxOf(scrollView)];
      // Positive if the field extends below the visible area: a field from 700 to 750 in a list
      // from 100 to 700 gives 50. If the field sticks out on both sides, its bottom edge takes
      // precedence.
      const hiddenBelow = fieldBox.y + fieldBox.height - visibleBox.y - visibleBox.height;
      const hiddenAbove = visibleBox.y - fieldBox.y;
      if (hiddenBelow > 0) scrollTo(scrollView, scrollView.scroll.x, scrollView.scroll.y + hiddenBelow);
      else if (hiddenAbove > 0) scrollTo(scrollView, scrollView.scroll.x, scrollView.scroll.y - hiddenAbove);
    },
  };
}
