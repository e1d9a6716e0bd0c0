import { RVLinearLayoutManagerImpl } from '@shopify/flash-list/dist/recyclerview/layout-managers/LinearLayoutManager';
import { RecyclerViewManager } from '@shopify/flash-list/dist/recyclerview/RecyclerViewManager';
import { Platform } from 'react-native';

/** Workarounds for bugs in FlashList 2.3. The test of a patch fails as soon as FlashList no longer needs it. */
export const flashListPatches = {
  keepRowsWhileHidden,
  resetAfterDiscardedRender,
  startAtAnyRow,
  finishInitialScroll,
  renderOnlyVisibleRows,
  stayAtTop,
  allowRemovedRows,
  readInOrder,
  resizeUnrenderedRows,
};

interface RowRange {
  readonly startIndex: number;
  readonly endIndex: number;
}

/** Members of FlashList that are private in its types. */
interface Layouts {
  readonly horizontal?: boolean;
  readonly layouts: readonly { readonly y: number; readonly height: number }[];
  recomputeLayouts(from: number, to: number): void;
  getLayoutCount(): number;
  getVisibleLayouts(this: Layouts, from: number, to: number): RowRange;
}
interface Manager {
  readonly layoutManager?: Layouts;
  applyInitialScrollAdjustment(this: Manager): void;
}

const manager = RecyclerViewManager.prototype;
const privateManager = manager as unknown as Manager;
const layouts = RVLinearLayoutManagerImpl.prototype as unknown as Layouts;

/**
 * In browsers, a page has no size while another page covers it. FlashList would store that as the size of its rows and
 * lose the scroll position. This patch ignores measurements while the list is covered.
 */
function keepRowsWhileHidden() {
  const { updateLayoutParams, modifyChildrenLayout } = manager;
  manager.updateLayoutParams = function update(view, firstRowAt) {
    if (view.width > 0 || !this.hasLayout()) updateLayoutParams.call(this, view, firstRowAt);
  };
  manager.modifyChildrenLayout = function modify(rows, count) {
    const isHidden = rows.length > 0 && rows.every(({ dimensions }) => dimensions.width === 0);
    const wantsMore = modifyChildrenLayout.call(this, isHidden ? [] : rows, count);
    // Without this check, a list that is covered before its rows are measured re-renders endlessly.
    return wantsMore && !isHidden;
  };
}

/**
 * FlashList stores the new row count during render. If React discards that render, as it may in a transition, FlashList
 * still expects the new rows and throws. This patch updates the count whenever a render has other data than the last.
 */
function resetAfterDiscardedRender() {
  const { updateProps, processDataUpdate } = manager;
  const processedData = new WeakMap<object, unknown>();
  manager.processDataUpdate = function processNewData() {
    if (processedData.get(this) === this.props.data) return;
    processedData.set(this, this.props.data);
    processDataUpdate.call(this);
  };
  manager.updateProps = function update(props) {
    updateProps.call(this, props);
    if (processedData.has(this)) this.processDataUpdate();
  };
}

/**
 * With `initialScrollIndex`, FlashList updates the layout only up to that row. The rows after it keep their estimated
 * positions and overlap the others, so a browser may snap to the wrong row. This patch updates all rows.
 */
function startAtAnyRow() {
  const { applyInitialScrollAdjustment } = privateManager;
  privateManager.applyInitialScrollAdjustment = function adjust() {
    applyInitialScrollAdjustment.call(this);
    const rows = this.layoutManager;
    if (rows && rows.getLayoutCount() > 0) rows.recomputeLayouts(0, rows.getLayoutCount() - 1);
  };
}

/**
 * With `initialScrollIndex`, FlashList scrolls to that row in each render of the first 100 ms, which undoes a swipe in
 * that time. With this patch, the initial scroll is complete once the row is reached, unless the row moves.
 */
function finishInitialScroll() {
  const { updateScrollOffset } = manager;
  const reachedOffsets = new WeakMap<object, number>();
  const completedLists = new WeakSet<object>();
  // NaN while that row doesn't exist.
  const getInitialOffset = (list: typeof manager) =>
    (list.tryGetLayout(list.getInitialScrollIndex() ?? -1)?.y ?? NaN) + list.firstItemOffset;
  manager.updateScrollOffset = function update(offset, velocity) {
    if (Math.abs(offset - getInitialOffset(this)) < 1) reachedOffsets.set(this, getInitialOffset(this));
    return updateScrollOffset.call(this, offset, velocity);
  };
  Object.defineProperty(manager, 'isInitialScrollComplete', {
    configurable: true,
    get(this: typeof manager) {
      return completedLists.has(this) || reachedOffsets.get(this) === getInitialOffset(this);
    },
    set(this: typeof manager, value: boolean) {
      if (value) completedLists.add(this);
    },
  });
}

/**
 * When measured heights differ from the estimates, FlashList moves only 250 rows at a time. Until it has moved the
 * rest, the positions around that limit overlap. A fast scroll there finds hundreds of rows in the viewport, and
 * rendering them blocks a phone for seconds. This patch finds the last visible row by adding up heights from the first
 * one.
 */
function renderOnlyVisibleRows() {
  const { getVisibleLayouts } = layouts;
  layouts.getVisibleLayouts = function find(from, to) {
    const rows = getVisibleLayouts.call(this, from, to);
    if (this.horizontal || rows.endIndex <= rows.startIndex) return rows;
    let last = rows.startIndex;
    let bottom = this.layouts[last]!.y + this.layouts[last]!.height;
    while (last < rows.endIndex && bottom <= to) bottom += this.layouts[++last]!.height;
    const Range = rows.constructor as new (start: number, end: number) => RowRange;
    return last === rows.endIndex ? rows : new Range(rows.startIndex, last);
  };
}

/**
 * With `autoscrollToTopThreshold`, a list at its top should show rows that are inserted above. FlashList implements
 * this on phones only: in browsers, the new rows end up out of view.
 */
function stayAtTop() {
  const name = 'animationOptimizationsEnabled';
  const { get, set } = Object.getOwnPropertyDescriptor(manager, name)!;
  Object.defineProperty(manager, name, {
    configurable: true,
    set,
    // FlashList reads this only to decide whether to correct the scroll position after rows have moved.
    get(this: typeof manager) {
      const threshold = this.props.maintainVisibleContentPosition?.autoscrollToTopThreshold;
      return get!.call(this) || (threshold !== undefined && this.getLastScrollOffset() <= threshold);
    },
  });
}

/** In browsers, a row reports its size with a delay. FlashList throws if the row was removed before that. */
function allowRemovedRows() {
  const { getLayout } = manager;
  manager.getLayout = function find(index) {
    const isRemoved = this.hasLayout() && index >= this.getDataLength();
    return isRemoved ? { x: 0, y: 0, width: 0, height: 0 } : getLayout.call(this, index);
  };
}

/**
 * FlashList recycles rows without moving their elements in the document, whose order the keyboard and screen readers
 * follow in browsers. This patch renders the rows in the order of the list.
 */
function readInOrder() {
  if (Platform.OS !== 'web') return;
  const { getRenderStack } = manager;
  manager.getRenderStack = function sort() {
    return new Map([...getRenderStack.call(this)].sort(([, one], [, other]) => one.index - other.index));
  };
}

/**
 * After a rotation, FlashList keeps the old height of rows that aren't rendered, so a list with one row per screen ends
 * up at another row. With `pagingEnabled`, this patch gives all rows the height of the rendered ones.
 */
function resizeUnrenderedRows() {
  const { modifyChildrenLayout } = manager;
  manager.modifyChildrenLayout = function modify(rows, count) {
    const dimensions = this.props.pagingEnabled ? rows[0]?.dimensions : undefined;
    const allRows = dimensions && Array.from({ length: count }, (_, index) => ({ index, dimensions }));
    return modifyChildrenLayout.call(this, allRows ?? rows, count);
  };
}
