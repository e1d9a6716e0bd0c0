import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';

afterEach(() => vi.useRealTimers());

test('dates and times on an open page stay correct, also after the computer slept past midnight', async () => {
  vi.useFakeTimers({ now: new Date(2026, 5, 15, 22, 30) });
  const { useToday } = await import('./useToday');
  const { useTimeAgo } = await import('../../../localization/useTimeAgo');
  const writtenAt = new Date().toISOString();
  const Times = () => <Text>{`${useToday()}, ${useTimeAgo(writtenAt)}`}</Text>;
  render(<Times />);
  act(() => void vi.advanceTimersByTime(4 * 60_000));
  expect(screen.getByText('Mon Jun 15 2026, 4 minutes ago')).toBeTruthy();
  // Timers don't run during sleep.
  vi.setSystemTime(new Date(2026, 5, 16, 9, 30));
  act(() => void vi.advanceTimersByTime(60_000));
  expect(screen.getByText('Tue Jun 16 2026, 11 hours ago')).toBeTruthy();
});
