import { RVLinearLayoutManagerImpl } from '@shopify/flash-list/dist/recyclerview/layout-managers/LinearLayoutManager';
import { RecyclerViewManager } from '@shopify/flash-list/dist/recyclerview/RecyclerViewManager';
import { expect, test } from 'vitest';
import { flashListPatches } from './flashListPatches';

const screen = { width: 390, height: 844 };
const rows = (count: number) => Array.from({ length: count }, (_, i) => i);
const renderItem = () => null;
const keyExtractor = (row: number) => row.toFixed();

/** A list whose first rows have been measured: each as high as the screen. */
function createMeasuredList(count: number, initialScrollIndex?: number) {
  const list = new RecyclerViewManager({ data: rows(count), renderItem, keyExtractor, initialScrollIndex });
  list.processDataUpdate();
  list.updateLayoutParams(screen, 0);
  list.modifyChildrenLayout([], count);
  const measured = rows(3).map((i) => ({ index: (initialScrollIndex ?? 0) + i, dimensions: screen }));
  list.modifyChildrenLayout(measured, count);
  return list;
}

/** Each returns true if FlashList behaves correctly. */
const cases: Record<keyof typeof flashListPatches, () => boolean> = {
  keepRowsWhileHidden() {
    const list = createMeasuredList(3);
    const noSize = { width: 0, height: 0 };
    list.updateLayoutParams(noSize, 0);
    list.modifyChildrenLayout(
      rows(3).map((index) => ({ index, dimensions: noSize })),
      3,
    );
    return list.getLayout(2).y === 2 * screen.height;
  },
  resetAfterDiscardedRender() {
    const list = createMeasuredList(3);
    const { props } = list;
    // React starts to render more rows, discards that render, and then renders the previous rows for another reason.
    list.updateProps({ ...props, data: rows(20) });
    list.processDataUpdate();
    list.updateProps({ ...props });
    try {
      list.updateScrollOffset(4 * screen.height);
      return true;
    } catch {
      return false;
    }
  },
  startAtAnyRow() {
    const list = createMeasuredList(20, 8);
    return rows(20).every((row) => list.getLayout(row).y === row * screen.height);
  },
  finishInitialScroll() {
    const list = createMeasuredList(20, 8);
    const isScrolling = !list.isInitialScrollComplete;
    list.updateScrollOffset(8 * screen.height);
    return isScrolling && list.isInitialScrollComplete;
  },
  renderOnlyVisibleRows() {
    const layouts = new RVLinearLayoutManagerImpl({
      windowSize: screen,
      maxColumns: 1,
      horizontal: false,
      optimizeItemArrangement: false,
      overrideItemLayout: () => {},
      getItemType: () => 'post',
    });
    layouts.modifyLayout([], 1000);
    const measured = rows(10).map((index) => ({ index, dimensions: { width: 390, height: 600 } }));
    layouts.modifyLayout(measured, 1000);
    return layouts.getVisibleLayouts(99_500, 100_300).length < 10;
  },
  stayAtTop() {
    const list = createMeasuredList(20);
    list.updateProps({ ...list.props, maintainVisibleContentPosition: { autoscrollToTopThreshold: 0 } });
    const staysAtTop = list.animationOptimizationsEnabled;
    list.updateScrollOffset(screen.height);
    return staysAtTop && !list.animationOptimizationsEnabled;
  },
  allowRemovedRows() {
    const list = createMeasuredList(3);
    try {
      list.getLayout(3);
      return true;
    } catch {
      return false;
    }
  },
  readInOrder() {
    const list = createMeasuredList(20);
    for (const row of rows(3)) list.updateScrollOffset(row * screen.height);
    return [...list.getRenderStack().values()].map(({ index }) => index).join() === '1,2,3';
  },
  resizeUnrenderedRows() {
    const list = createMeasuredList(20);
    list.updateProps({ ...list.props, pagingEnabled: true });
    list.modifyChildrenLayout([{ index: 8, dimensions: { width: 844, height: 390 } }], 20);
    return list.getLayout(8).y === 8 * 390;
  },
};

// If a case passes without its patch, FlashList has fixed the bug: remove the patch.
test.each(Object.entries(cases))('%s fixes a bug that FlashList still has', (name, worksCorrectly) => {
  expect(worksCorrectly()).toBe(false);
  flashListPatches[name as keyof typeof flashListPatches]();
  expect(worksCorrectly()).toBe(true);
});
