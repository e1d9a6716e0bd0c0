import { expect, test } from 'vitest';
import { RowWindow } from './RowWindow';

const heights = { a: 30, b: 50, c: 70, d: 40 };
const rows = Object.keys(heights).map((key) => ({ key }));
const list = new RowWindow();
for (const [key, height] of Object.entries(heights)) list.measured(key, height);

test.each([
  [undefined, 100, 100, { from: 2, to: 4, above: 80, below: 0 }],
  ['b', 60, 50, { from: 1, to: 3, above: 30, below: 40 }],
  ['a', 0, 1000, { from: 0, to: 1, above: 0, below: 160 }],
  ['deleted', 10, 10, { from: 3, to: 4, above: 150, below: 0 }],
])('around %s', (key, under, over, drawn) => expect(list.around(rows, key, under, over)).toEqual(drawn));

test('tells which row stands where', () =>
  expect([0, 39, 40, 159, 160, 190].map((distance) => list.keyAt(rows, distance))).toEqual([
    'd',
    'd',
    'c',
    'b',
    'a',
    undefined,
  ]));
