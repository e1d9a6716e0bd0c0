import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { OmbrelPressable } from './OmbrelPressable';

test.each(['checkbox', 'radio', 'switch', 'tab'] as const)('the space key taps a %s once', (role) => {
  const onTap = vi.fn();
  render(
    <OmbrelPressable role={role} onTap={onTap}>
      <Text>like</Text>
    </OmbrelPressable>,
  );
  const wouldScroll = fireEvent.keyDown(screen.getByRole(role), { key: ' ' });
  fireEvent.keyDown(screen.getByRole(role), { key: ' ', repeat: true });
  fireEvent.keyUp(screen.getByRole(role), { key: ' ' });
  expect(onTap).toHaveBeenCalledOnce();
  expect(wouldScroll).toBe(false);
});

test('holding down the Enter key taps a button once', () => {
  render(<OmbrelPressable label="back" onTap={() => {}} />);
  const doesTap = (repeat: boolean) =>
    fireEvent.keyDown(screen.getByRole('button'), { key: 'Enter', repeat });
  expect([doesTap(false), doesTap(true)]).toEqual([true, false]);
});
