import { expect, test } from 'vitest';
import { memberNameColor, roleColorByName } from './roleColors';

test.each([
  ['persianGreen', 'persianGreen'],
  [' PERSIANGREEN ', 'persianGreen'],
  ['blue', 'strawberry'],
  ['', 'strawberry'],
])('a role with the stored color "%s" is shown in %s', (storedName, color) => {
  expect(roleColorByName(storedName)).toBe(color);
});

test('a member’s name is black if the main role has no color', () => {
  expect(['', 'none', 'black'].map(memberNameColor)).toEqual(Array(3).fill('#000000'));
});
