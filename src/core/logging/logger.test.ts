import { expect, test, vi } from 'vitest';
import { crashReporting } from '../device/crashReporting';
import { logError } from './logger';

test.each([
  ['Unexpected HTTP code, status code: 404', false],
  ['Download marked as failed because of invalid response status code 403', false],
  ['status code 500', true],
  ['status code 4040', true],
])('the image error "%s" goes to crash reporting: %s', (message, isReported) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const record = vi.spyOn(crashReporting, 'record').mockReturnValue();
  record.mockClear();
  logError(new Error(message));
  expect(record).toHaveBeenCalledTimes(Number(isReported));
});
