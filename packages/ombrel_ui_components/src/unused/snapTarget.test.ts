import { expect, test } from 'vitest';
import { snapTarget } from './snapTarget';

test.each([
  [0, 200, 50, 0],
  [0, 200, 100, 0],
  [0, 200, 150, 200],
  [100, 200, 140, 100],
  [0, 200, 0, undefined],
  [0, 200, 200, undefined],
  [0, 200, 300, undefined],
])('with anchors at %i and %i, a scroll that ends at %i snaps to %s', (first, second, offset, target) =>
  expect(snapTarget(first, second, offset)).toBe(target),
);
