import { backend } from '../../../../../tools/testBackend';
import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderComponent } from 'ombrel_ui_components/gallery/renderComponent';
import { addCircle } from '../../../../../backend/src/data/circles.ts';
import { createMessage } from '../../../../../tools/testMessages';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { loadCircle } from '../../../circles/domain/loadCircles';
import { CircleInviteMessage } from './CircleInviteMessage';

test('an invitation that the list shows in a reused row does not keep the busy button of the previous one', async () => {
  const { controls, data } = backend;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const [first, second] = ['one', 'two'].map((name) => addCircle(data, { name, visibility: 'PRIVATE' }).id);
  await Promise.all([loadCircle(first!), loadCircle(second!)]);
  const message = createMessage('join us');
  const item = { key: 'a', message, isMine: false, isFirst: true, inGroupConversation: false };
  const invitation = (circleId = '') => (
    <CircleInviteMessage item={item} chatType="SINGLE" circleId={circleId} />
  );
  const { rerender } = renderComponent(invitation(first));
  const isBusy = () => screen.getByRole('button', { name: 'join' }).getAttribute('aria-busy') === 'true';
  const joinRequest = controls.planResponse('joinCircles', { hold: true });
  fireEvent.click(screen.getByRole('button', { name: 'join' }));
  await joinRequest.arrived;
  expect(isBusy()).toBe(true);
  rerender(invitation(second));
  expect(isBusy()).toBe(false);
});
