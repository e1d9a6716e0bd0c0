import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderComponent } from 'ombrel_ui_components/gallery/renderComponent';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { PersonRow } from './PersonRow';

test('a row that the list reuses for another user does not keep the busy button of the previous one', () => {
  const invite = vi.fn(() => new Promise(() => {}));
  const row = (username: string) => (
    <PersonRow
      person={{ id: username, username, profileImage: '', isVerified: false }}
      trailing={<OmbrelBusyButton title="invite" onTap={invite} />}
    />
  );
  const { rerender } = renderComponent(row('ann'));
  const button = () => screen.getByRole('button', { name: 'invite' });
  fireEvent.click(button());
  expect(button().getAttribute('aria-busy')).toBe('true');
  rerender(row('ben'));
  fireEvent.click(button());
  expect(invite).toHaveBeenCalledTimes(2);
});
