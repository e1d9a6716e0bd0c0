import { expect, test, vi } from 'vitest';
// A phone's own version: tests would take the browser's.
import { landscape } from './landscape.ts';

vi.mock('expo-screen-orientation', () => ({
  lockAsync: () => Promise.reject(new Error('The current activity is no longer available')),
  OrientationLock: {},
}));

test('a push that starts the closed app finds no page to hold upright, which is no error', async () => {
  const report = vi.fn();
  process.once('unhandledRejection', report);
  landscape.leave();
  await new Promise((settle) => setTimeout(settle));
  process.off('unhandledRejection', report);
  expect(report).not.toHaveBeenCalled();
});
