/*
 * Checks which tab a step to the left or right leads to, including at both ends of the bar.
 */
import { expect, test } from 'vitest';
import { navItems, findAdjacentTab } from './OmbrelNavItem';

// Discover and chat are neighbors here, because the "add" item between them is skipped.
test.each([
  ['feed', -1, undefined],
  ['feed', 1, 'discover'],
  ['discover', 1, 'chat'],
  ['chat', -1, 'discover'],
  ['notifications', 1, undefined],
] as const)('the tab next to %s in direction %d is %s', (from, step, to) => {
  expect(findAdjacentTab(navItems, from, step)).toBe(to);
});

test('there is no adjacent tab if the bar doesn’t show the selected tab', () => {
  expect(findAdjacentTab(['feed', 'chat'], 'discover', 1)).toBeUndefined();
});
