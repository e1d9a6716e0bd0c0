import { RVLinearLayoutManagerImpl } from '@shopify/flash-list/dist/recyclerview/layout-managers/LinearLayoutManager';
import { expect, test } from 'vitest';
import { drawOnlyWhatShows } from './drawOnlyWhatShows';

test('a scroll to rows whose places are not settled yet draws one screen of them', () => {
  drawOnlyWhatShows();
  const list = new RVLinearLayoutManagerImpl({
    windowSize: { width: 390, height: 800 },
    horizontal: false,
    maxColumns: 1,
    optimizeItemArrangement: false,
    overrideItemLayout: () => {},
    getItemType: () => 'post',
  });
  list.modifyLayout([], 1000);
  const measured = Array.from({ length: 10 }, (_, index) => ({
    index,
    dimensions: { width: 390, height: 600 },
  }));
  list.modifyLayout(measured, 1000);
  expect(list.getVisibleLayouts(99_500, 100_300).length).toBeLessThan(10);
});
