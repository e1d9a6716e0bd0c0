import { RVLinearLayoutManagerImpl } from '@shopify/flash-list/dist/recyclerview/layout-managers/LinearLayoutManager';
import { RecyclerViewManager } from '@shopify/flash-list/dist/recyclerview/RecyclerViewManager';
import { Platform } from 'react-native';

/**
 * What FlashList 2.3 gets wrong, mended from outside. The test of each tells when FlashList does without it: then it goes.
 */
export const flashListPatches = {
  keepRowsWhileHidden,
  forgetDroppedRows,
  startAtAnyRow,
  letPeopleMoveOn,
  drawOnlyWhatShows,
  stayAtTop,
  letRowsGo,
  readInOrder,
  resizeAllPages,
};

interface Rows {
  readonly startIndex: number;
  readonly endIndex: number;
}

/** The parts of FlashList that its own types keep to themselves. */
interface Layouts {
  readonly horizontal?: boolean;
  readonly layouts: readonly { readonly y: number; readonly height: number }[];
  recomputeLayouts(from: number, to: number): void;
  getLayoutCount(): number;
  getVisibleLayouts(this: Layouts, from: number, to: number): Rows;
}
interface Manager {
  readonly layoutManager?: Layouts;
  applyInitialScrollAdjustment(this: Manager): void;
}

const manager = RecyclerViewManager.prototype;
const inside = manager as unknown as Manager;
const layouts = RVLinearLayoutManagerImpl.prototype as unknown as Layouts;

/**
 * In browsers a page has no size while another one covers it. FlashList takes that for the size of its rows, and whoever
 * comes back finds the list at its top. So what is measured meanwhile doesn't count.
 */
function keepRowsWhileHidden() {
  const { updateLayoutParams, modifyChildrenLayout } = manager;
  manager.updateLayoutParams = function update(view, firstRowAt) {
    if (view.width > 0 || !this.hasLayout()) updateLayoutParams.call(this, view, firstRowAt);
  };
  manager.modifyChildrenLayout = function modify(rows, count) {
    const isHidden = rows.length > 0 && rows.every(({ dimensions }) => dimensions.width === 0);
    const wantsMore = modifyChildrenLayout.call(this, isHidden ? [] : rows, count);
    // Else a list that is covered before its rows were measured is drawn again and again in vain.
    return wantsMore && !isHidden;
  };
}

/**
 * FlashList takes over new rows while it is drawn. When React drops that drawing, as it may do with whatever isn't urgent,
 * the rows are gone again, but FlashList still asks for them and throws. So it looks each time whether they are the same.
 */
function forgetDroppedRows() {
  const { updateProps, processDataUpdate } = manager;
  const taken = new WeakMap<object, unknown>();
  manager.processDataUpdate = function take() {
    if (taken.get(this) === this.props.data) return;
    taken.set(this, this.props.data);
    processDataUpdate.call(this);
  };
  manager.updateProps = function update(props) {
    updateProps.call(this, props);
    if (taken.has(this)) this.processDataUpdate();
  };
}

/**
 * A list that begins at a later row is laid out anew up to that row only. Those behind it stay where they were thought
 * before, over the others, and a browser stops at one of them instead.
 */
function startAtAnyRow() {
  const { applyInitialScrollAdjustment } = inside;
  inside.applyInitialScrollAdjustment = function adjust() {
    applyInitialScrollAdjustment.call(this);
    const rows = this.layoutManager;
    if (rows && rows.getLayoutCount() > 0) rows.recomputeLayouts(0, rows.getLayoutCount() - 1);
  };
}

/**
 * A list that begins at a later row is scrolled there again with each drawing of its first 100 ms, and takes back what
 * somebody has swiped meanwhile. So once it has arrived there, it stays so until that row has moved.
 */
function letPeopleMoveOn() {
  const { updateScrollOffset } = manager;
  const arrivedAt = new WeakMap<object, number>();
  const isOver = new WeakSet<object>();
  // No number at all while that row isn't there.
  const start = (list: typeof manager) =>
    (list.tryGetLayout(list.getInitialScrollIndex() ?? -1)?.y ?? NaN) + list.firstItemOffset;
  manager.updateScrollOffset = function update(offset, velocity) {
    if (Math.abs(offset - start(this)) < 1) arrivedAt.set(this, start(this));
    return updateScrollOffset.call(this, offset, velocity);
  };
  Object.defineProperty(manager, 'isInitialScrollComplete', {
    configurable: true,
    get(this: typeof manager) {
      return isOver.has(this) || arrivedAt.get(this) === start(this);
    },
    set(this: typeof manager, value: boolean) {
      if (value) isOver.add(this);
    },
  });
}

/**
 * FlashList moves at most 250 rows at once when their heights turn out other than thought. Until it comes to the rest, a
 * fast scroll to that border finds hundreds of rows between the upper and the lower edge of the view, and a phone stands
 * still for seconds while it draws them. So count from the first row by the heights.
 */
function drawOnlyWhatShows() {
  const { getVisibleLayouts } = layouts;
  layouts.getVisibleLayouts = function find(from, to) {
    const rows = getVisibleLayouts.call(this, from, to);
    if (this.horizontal || rows.endIndex <= rows.startIndex) return rows;
    let last = rows.startIndex;
    let bottom = this.layouts[last]!.y + this.layouts[last]!.height;
    while (last < rows.endIndex && bottom <= to) bottom += this.layouts[++last]!.height;
    const Range = rows.constructor as new (start: number, end: number) => Rows;
    return last === rows.endIndex ? rows : new Range(rows.startIndex, last);
  };
}

/**
 * Whoever sees the first row sees what comes in above it too, where `autoscrollToTopThreshold` asks for that. FlashList
 * leaves this to phones, and in browsers pushes what is new out of sight.
 */
function stayAtTop() {
  const name = 'animationOptimizationsEnabled';
  const { get, set } = Object.getOwnPropertyDescriptor(manager, name)!;
  Object.defineProperty(manager, name, {
    configurable: true,
    set,
    // Only asked before the list is moved along with its rows.
    get(this: typeof manager) {
      const threshold = this.props.maintainVisibleContentPosition?.autoscrollToTopThreshold;
      return get!.call(this) || (threshold !== undefined && this.getLastScrollOffset() <= threshold);
    },
  });
}

/** In browsers a row tells its size a moment later. FlashList throws when the row has gone meanwhile. */
function letRowsGo() {
  const { getLayout } = manager;
  manager.getLayout = function find(index) {
    const hasGone = this.hasLayout() && index >= this.getDataLength();
    return hasGone ? { x: 0, y: 0, width: 0, height: 0 } : getLayout.call(this, index);
  };
}

/**
 * FlashList uses rows again elsewhere in the list, and leaves them where they were in the document. The keyboard and screen
 * readers of browsers go by that order.
 */
function readInOrder() {
  if (Platform.OS !== 'web') return;
  const { getRenderStack } = manager;
  manager.getRenderStack = function sort() {
    return new Map([...getRenderStack.call(this)].sort(([, one], [, other]) => one.index - other.index));
  };
}

/**
 * Rows that aren't drawn keep their old height when somebody turns their phone, and whoever had swiped far came out at
 * another one. Where each row takes a screen, all are as high as those that are drawn.
 */
function resizeAllPages() {
  const { modifyChildrenLayout } = manager;
  manager.modifyChildrenLayout = function modify(rows, count) {
    const dimensions = this.props.pagingEnabled ? rows[0]?.dimensions : undefined;
    const pages = dimensions && Array.from({ length: count }, (_, index) => ({ index, dimensions }));
    return modifyChildrenLayout.call(this, pages ?? rows, count);
  };
}
