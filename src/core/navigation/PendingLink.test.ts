import { beforeEach, expect, test, vi } from 'vitest';
import { locate, resetLocator } from '../../dependency_injection/locator';
import { PendingLink } from './PendingLink';

const post = { type: 'post', id: '7' } as const;
const pendingLink = () => locate(PendingLink);
const skipHours = (count: number) => void vi.advanceTimersByTime(count * 60 * 60_000);

beforeEach(() => {
  vi.useFakeTimers();
  pendingLink().forget();
});

test.each([
  ['survives an app restart', () => skipHours(1), post],
  ['expires after two days', () => skipHours(50), undefined],
  ['is dropped when the user signs out', () => pendingLink().forget(), undefined],
])('a link that waits for a sign-in %s', (_, act, remainingLink) => {
  pendingLink().put(post);
  resetLocator();
  act();
  expect(pendingLink().take()).toEqual(remainingLink);
  expect(pendingLink().take()).toBeUndefined();
});

test('a link whose page was open for an hour is not opened again after the next sign-in', () => {
  pendingLink().put(post);
  pendingLink().take();
  skipHours(1);
  pendingLink().onSessionEnded();
  expect(pendingLink().take()).toBeUndefined();
});
