import { RecyclerViewManager } from '@shopify/flash-list/dist/recyclerview/RecyclerViewManager';
import { expect, test } from 'vitest';
import { startAtAnyRow } from './startAtAnyRow';

test('a list that begins at a later row has the others in their order behind it', () => {
  startAtAnyRow();
  const data = Array.from({ length: 20 }, (_, i) => i);
  const list = new RecyclerViewManager({ data, renderItem: () => null, initialScrollIndex: 8 });
  list.updateLayoutParams({ width: 390, height: 844 }, 0);
  list.modifyChildrenLayout([], data.length);
  list.modifyChildrenLayout([{ index: 8, dimensions: { width: 390, height: 844 } }], data.length);
  const tops = data.map((row) => list.getLayout(row).y);
  expect(tops).toEqual(data.map((row) => row * 844));
});
