import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderComponent } from '../../gallery/renderComponent';
import { OmbrelBusyButton } from './OmbrelBusyButton';

test('a busy button runs one action at a time, and works again after a failure', async () => {
  const rejections: (() => void)[] = [];
  const action = vi.fn(
    () => new Promise<void>((_, reject) => rejections.push(() => reject(new Error('refused')))),
  );
  renderComponent(<OmbrelBusyButton title="send" onTap={action} />);
  const button = screen.getByRole('button', { name: 'send' });
  fireEvent.click(button);
  fireEvent.click(button);
  expect(action).toHaveBeenCalledTimes(1);
  expect(button.getAttribute('aria-busy')).toBe('true');

  await act(async () => rejections[0]!());
  fireEvent.click(button);
  expect(action).toHaveBeenCalledTimes(2);
});
