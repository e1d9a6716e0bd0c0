import { beforeEach, expect, test, vi } from 'vitest';
import { locate, resetLocator } from '../../dependency_injection/locator';
import { PendingLink } from './PendingLink';

const post = { type: 'post', id: '7' } as const;
const waiting = () => locate(PendingLink);
const hours = (count: number) => void vi.advanceTimersByTime(count * 60 * 60_000);

beforeEach(() => {
  vi.useFakeTimers();
  waiting().forget();
});

test.each([
  ['survives an app restart', () => hours(1), post],
  ['expires after two days', () => hours(50), undefined],
  ['is dropped when the user signs out', () => waiting().forget(), undefined],
])('a link that waits for a sign-in %s', (_, pass, left) => {
  waiting().put(post);
  resetLocator();
  pass();
  expect(waiting().take()).toEqual(left);
  expect(waiting().take()).toBeUndefined();
});

test('a link whose page was open for an hour is not opened again after the next sign-in', () => {
  waiting().put(post);
  waiting().take();
  hours(1);
  waiting().sessionEnded();
  expect(waiting().take()).toBeUndefined();
});
