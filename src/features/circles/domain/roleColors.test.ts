import { expect, test } from 'vitest';
import { roleColorByName, roleTone } from './roleColors';

test.each([
  ['persianGreen', 'persianGreen'],
  [' PERSIANGREEN ', 'persianGreen'],
  ['blue', 'strawberry'],
  ['', 'black'],
])('a role stored with the colour "%s" is %s', (stored, color) => {
  expect(roleColorByName(stored)).toBe(color);
});

test('a name is never without a colour', () => {
  expect(['', 'none', 'black'].map(roleTone)).toEqual(Array(3).fill('#000000'));
});
