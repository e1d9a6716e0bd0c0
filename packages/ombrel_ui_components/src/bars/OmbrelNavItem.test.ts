import { expect, test } from 'vitest';
import { navItems, neighbourTab } from './OmbrelNavItem';

test.each([
  ['feed', -1, undefined],
  ['feed', 1, 'discover'],
  ['discover', 1, 'chat'],
  ['chat', -1, 'discover'],
  ['notifications', 1, undefined],
] as const)('the tab next to %s in direction %d is %s', (from, step, to) => {
  expect(neighbourTab(navItems, from, step)).toBe(to);
});

test('a swipe leads nowhere if the bar doesn’t show the selected tab', () => {
  expect(neighbourTab(['feed', 'chat'], 'discover', 1)).toBeUndefined();
});
