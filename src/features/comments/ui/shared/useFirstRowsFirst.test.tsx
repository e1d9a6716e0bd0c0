import { useState } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { listOf } from '../../../../core/paging';
import { useFirstRowsFirst } from './useFirstRowsFirst';

test('rows that a list has met don’t go again when something urgent comes between', async () => {
  const met: number[] = [];
  let urgent = 0;
  let come = () => {};
  let interrupt = (_: number) => {};

  function List() {
    const [list, setList] = useState(listOf<number>([]));
    const [, setOther] = useState(0);
    come = () => setList(listOf([1, 2, 3, 4, 5, 6, 7, 8]));
    interrupt = setOther;
    met.push(useFirstRowsFirst(list).items.length);
    return [1, 2, 3, 4].map((row) => <SlowRow key={row} drawn={met.length} />);
  }
  function SlowRow(_: { drawn: number }) {
    const until = performance.now() + 10;
    while (performance.now() < until);
    // A tap, as soon as React leaves room for it.
    if (met.at(-1) === 8 && urgent++ === 0) setTimeout(() => flushSync(() => interrupt(1)));
    return null;
  }

  createRoot(document.createElement('div')).render(<List />);
  await vi.waitFor(() => expect(met).toEqual([0]));
  flushSync(() => come());
  await vi.waitFor(() => expect([met.at(-1), urgent > 1]).toEqual([8, true]));
  await new Promise((end) => setTimeout(end, 200));
  expect(met).toEqual(met.toSorted());
  expect(met).toContain(3);
});
