import { act, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { renderComponent } from '../../gallery/renderComponent';
import { ConfirmSheet } from './ConfirmSheet';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('the second tap of a double tap that opened a confirmation doesn’t confirm it', () => {
  renderComponent(<ConfirmSheet title="delete message" primary={{ label: 'delete', onTap: () => {} }} />);
  const getPointerEvents = () =>
    getComputedStyle(screen.getByRole('button', { name: 'delete' })).pointerEvents;
  act(() => void vi.advanceTimersByTime(450));
  expect(getPointerEvents()).toBe('none');
  act(() => void vi.advanceTimersByTime(100));
  expect(getPointerEvents()).not.toBe('none');
});
