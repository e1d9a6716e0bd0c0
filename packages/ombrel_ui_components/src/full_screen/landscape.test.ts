import { expect, test, vi } from 'vitest';
// With the extension, this imports the phones' version. Tests use the browser's version by default.
import { landscape } from './landscape.ts';

vi.mock('expo-screen-orientation', () => ({
  lockAsync: () => Promise.reject(new Error('The current activity is no longer available')),
  OrientationLock: {},
}));

test('leaving landscape ignores the error when a push notification has started the app without a window', async () => {
  const report = vi.fn();
  process.once('unhandledRejection', report);
  landscape.leave();
  await new Promise((settle) => setTimeout(settle));
  process.off('unhandledRejection', report);
  expect(report).not.toHaveBeenCalled();
});
