import { beforeEach, expect, test, vi } from 'vitest';
import { locate, resetLocator } from '../../dependency_injection/locator';
import { WaitingLink } from './WaitingLink';

const post = { type: 'post', id: '7' } as const;
const waiting = () => locate(WaitingLink);
const hours = (count: number) => void vi.advanceTimersByTime(count * 60 * 60_000);

beforeEach(() => {
  vi.useFakeTimers();
  waiting().forget();
});

test.each([
  ['the app starts anew', () => hours(1), post],
  ['it lay there for days', () => hours(50), undefined],
  ['somebody has signed out', () => waiting().forget(), undefined],
])('a link waits for a sign-in after %s', (_, pass, left) => {
  waiting().put(post);
  resetLocator();
  pass();
  expect(waiting().take()).toEqual(left);
  expect(waiting().take()).toBeUndefined();
});

test('a link whose page was open for an hour doesn’t come back with the next sign-in', () => {
  waiting().put(post);
  waiting().take();
  hours(1);
  waiting().sessionEnded();
  expect(waiting().take()).toBeUndefined();
});
