import { expect, test } from 'vitest';
import { isVersionLower } from './forcedUpdate';

test.each([
  ['1.9.0', '1.10.0', true],
  ['2.0.0', '1.99.99', false],
  ['1.4.2', '1.4.2', false],
  ['1.4.2', '1.4.3.9', true],
  ['1.4.2', '', false],
  ['1.4.2', 'soon', false],
])('version %s with minimum %s is too old: %s', (version, minimum, isLower) =>
  expect(isVersionLower(version, minimum)).toBe(isLower),
);
