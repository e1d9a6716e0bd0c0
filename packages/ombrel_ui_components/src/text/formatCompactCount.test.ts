import { expect, test } from 'vitest';
import { formatCompactCount } from './formatCompactCount';

test.each([
  [-2, '-2'],
  [999, '999'],
  [1_000, '1K'],
  [1_050, '1.0K'],
  [1_999, '1.9K'],
  [999_999, '999.9K'],
  [1_000_000, '1M'],
  [1_250_000_000, '1.2B'],
])('%d is formatted as %s', (count, text) => expect(formatCompactCount(count)).toBe(text));
