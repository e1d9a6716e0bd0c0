// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { joinCircles } from './joinCircles';

test('joining a circle succeeds even if the first request is lost', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { controls } = backend;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ben'));
  const circle = controls.circle('street food');
  circle.members.delete(controls.person('ben').id);
  controls.planResponse('joinCircles', { status: 502 });
  await joinCircles([circle.id]);
  expect(circle.members.has(controls.person('ben').id)).toBe(true);
});
