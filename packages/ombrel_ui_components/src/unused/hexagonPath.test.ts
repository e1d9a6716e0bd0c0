import { expect, test } from 'vitest';
import { hexagonPath } from './hexagonPath';

test('a hexagon has a corner at the top, is as high as the box, and is centered in it', () => {
  expect(hexagonPath(100, 100, 0)).toBe('M93.3,25L93.3,75L50,100L6.7,75L6.7,25L50,0Z');
  expect(hexagonPath(200, 100, 0)).toContain('L100,0Z');
});

test('the rounded corners of a hexagon begin and end on its sides', () => {
  expect(hexagonPath(100, 100, 4)).toMatch(/^M91\.3,23\.85C.* 93\.3,27\.31L93\.3,72\.69C/);
});
