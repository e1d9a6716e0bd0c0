import { backend } from '../../../../../tools/testBackend';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderComponent } from 'ombrel_ui_components/gallery/renderComponent';
import { addCircle } from '../../../../../backend/src/data/circles.ts';
import { createMessage } from '../../../../../tools/testMessages';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { loadCircle } from '../../../circles/domain/loadCircles';
import { CircleInviteMessage } from './CircleInviteMessage';

const { controls, data } = backend;
const invitation = (circleId: string) => {
  const message = createMessage('join us');
  const item = { key: 'a', message, isMine: false, isFirst: true, inGroupConversation: false };
  return <CircleInviteMessage item={item} chatType="SINGLE" circleId={circleId} />;
};
const button = (name: string) => screen.getByRole('button', { name });

test('an invitation in a reused row isn’t busy for the previous one, and joining keeps the focus', async () => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const createCircle = (name: string) => addCircle(data, { name, visibility: 'PRIVATE' }).id;
  const [first, second] = [createCircle('one'), createCircle('two')];
  await Promise.all([loadCircle(first), loadCircle(second)]);
  const { rerender } = renderComponent(invitation(first));
  const joinRequest = controls.planResponse('joinCircles', { hold: true });
  fireEvent.click(button('join'));
  await joinRequest.arrived;
  expect(button('join').getAttribute('aria-busy')).toBe('true');
  rerender(invitation(second));
  expect(button('join').getAttribute('aria-busy')).toBe('false');
  button('join').focus();
  fireEvent.click(button('join'));
  await waitFor(() => expect(button('joined')).toBe(document.activeElement));
});
