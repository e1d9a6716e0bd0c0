import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { emptyList, listOf, type PaginatedList } from '../../../../core/paging';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { useStore } from '../../../../core/state/useStore';
import { useFirstRowsFirst } from './useFirstRowsFirst';

test('a tap during rendering does not remove rows that the list has already received', async () => {
  const list = new ObservableStore<PaginatedList<number>>(emptyList);
  const taps = new ObservableStore(0);
  const met: number[] = [];

  function List() {
    useStore(taps);
    met.push(useFirstRowsFirst(useStore(list)).items.length);
    return [1, 2, 3, 4].map((row) => <SlowRow key={row} drawing={met.length} />);
  }
  function SlowRow({ drawing }: { drawing: number }) {
    const until = performance.now() + 10;
    while (performance.now() < until);
    // Runs as soon as React yields.
    if (met[drawing - 1] === 8) setTimeout(() => taps.publish(1));
    return null;
  }

  render(<List />);
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  list.publish(listOf([1, 2, 3, 4, 5, 6, 7, 8]));
  await vi.waitFor(() => expect([met.at(-1), taps.value]).toEqual([8, 1]));
  await new Promise((end) => setTimeout(end, 200));
  expect([...new Set(met)]).toEqual([0, 3, 8]);
  expect(met).toEqual(met.toSorted((a, b) => a - b));
});
