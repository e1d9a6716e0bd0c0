import { expect, test } from 'vitest';
import { visibleFraction } from './visibleFraction';

test.each([
  ['nothing to see', 0, 0, 0],
  ['half', 50, 100, 0.5],
  ['nearly all', 99.5, 100, 1],
  ['not quite all', 98.5, 100, 0.985],
  ['a sliver', 0.5, 100, 0],
])('%s', (_, visible, total, fraction) => expect(visibleFraction(visible, total)).toBe(fraction));
