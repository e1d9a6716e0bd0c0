import { expect, test } from 'vitest';
import { RowWindow } from './RowWindow';

const rows = Array.from({ length: 200 }, (_, i) => ({ key: `${i}` }));

/** Renders until no row is missing. Returns all steps. */
function renderAll(rowWindow: RowWindow, firstRange: { from: number; to: number }, distance: number) {
  const steps = [firstRange];
  for (;;) {
    const next = rowWindow.nextRange(rows, steps.at(-1)!, distance, 600);
    if (next.from === steps.at(-1)!.from && next.to === steps.at(-1)!.to) return steps;
    steps.push(next);
  }
}

test.each([
  ['the end', { from: 189, to: 200 }, 0],
  ['a little further up', { from: 170, to: 200 }, 500],
  ['far away', { from: 170, to: 200 }, 6000],
  ['back at the end', { from: 60, to: 100 }, 0],
  ['the start', { from: 60, to: 100 }, 200 * 56 - 600],
])('renders a few rows at a time until %s is covered', (_, firstRange, distance) => {
  const steps = renderAll(new RowWindow(), firstRange, distance);
  const { from, to } = steps.at(-1)!;
  const above = 200 - (distance + 600) / 56;
  const below = 200 - distance / 56;
  expect(from).toBeLessThanOrEqual(above);
  expect(from).toBeGreaterThanOrEqual(Math.max(0, above - 25));
  expect(to).toBeGreaterThanOrEqual(below);
  expect(to).toBeLessThanOrEqual(Math.min(200, below + 25));
  steps.slice(1).forEach((next, i) => {
    const previous = steps[i]!;
    const isNew = next.from >= previous.to || next.to <= previous.from;
    const added = isNew
      ? next.to - next.from
      : Math.max(0, previous.from - next.from) + Math.max(0, next.to - previous.to);
    expect(added).toBeLessThanOrEqual(4);
  });
});

test('locates its rows after others were added, and reserves space for the rows below', () => {
  const rowWindow = new RowWindow();
  for (const { key } of rows) rowWindow.setHeight(key, 40);
  const span = { first: '100', last: '119' };
  expect(rowWindow.toIndexes(rows.slice(50), span, 600)).toMatchObject({ from: 50, to: 70, below: 80 * 40 });
  expect(rowWindow.toIndexes(rows.slice(0, 130), { ...span, last: undefined }, 600)).toMatchObject({
    from: 100,
    to: 130,
    below: 0,
  });
  expect(rowWindow.toIndexes(rows, undefined, 600)).toMatchObject({ from: 185, to: 200 });
});
