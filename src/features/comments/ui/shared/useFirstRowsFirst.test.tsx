import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { emptyList, listOf, type PaginatedList } from '../../../../core/paging';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { useStore } from '../../../../core/state/useStore';
import { useFirstRowsFirst } from './useFirstRowsFirst';

test('a tap during rendering does not remove rows that the list has already received', async () => {
  const list = new ObservableStore<PaginatedList<number>>(emptyList);
  const taps = new ObservableStore(0);
  const rowCounts: number[] = [];

  function List() {
    useStore(taps);
    rowCounts.push(useFirstRowsFirst(useStore(list)).items.length);
    return [1, 2, 3, 4].map((row) => <SlowRow key={row} renderNumber={rowCounts.length} />);
  }
  function SlowRow({ renderNumber }: { renderNumber: number }) {
    const endTime = performance.now() + 10;
    while (performance.now() < endTime);
    // Runs as soon as React yields.
    if (rowCounts[renderNumber - 1] === 8) setTimeout(() => taps.publish(1));
    return null;
  }

  render(<List />);
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  list.publish(listOf([1, 2, 3, 4, 5, 6, 7, 8]));
  await vi.waitFor(() => expect([rowCounts.at(-1), taps.value]).toEqual([8, 1]));
  await new Promise((end) => setTimeout(end, 200));
  expect([...new Set(rowCounts)]).toEqual([0, 3, 8]);
  expect(rowCounts).toEqual(rowCounts.toSorted((a, b) => a - b));
});
