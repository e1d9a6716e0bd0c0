import { expect, test } from 'vitest';
import { memberTone, roleColorByName } from './roleColors';

test.each([
  ['persianGreen', 'persianGreen'],
  [' PERSIANGREEN ', 'persianGreen'],
  ['blue', 'strawberry'],
  ['', 'strawberry'],
])('a role stored with the colour "%s" is %s', (stored, color) => {
  expect(roleColorByName(stored)).toBe(color);
});

test('a name is never without a colour', () => {
  expect(['', 'none', 'black'].map(memberTone)).toEqual(Array(3).fill('#000000'));
});
