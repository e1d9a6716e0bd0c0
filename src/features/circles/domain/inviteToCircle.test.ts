// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addTownPeople, personId } from '../../../../backend/src/sample/people.ts';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { inviteToCircle } from './inviteToCircle';

test('retrying an invitation with an unknown outcome after an app restart sends no duplicate', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { controls, data } = backend;
  addTownPeople(data, ['yuki']);
  const invite = async () => {
    resetLocator();
    await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
    return inviteToCircle(controls.circle('street food').id, personId('yuki'));
  };
  controls.planResponse('inviteUsersToCircle', { loseResponse: true });
  expect(await invite()).toHaveProperty('failure');
  expect(await invite()).toHaveProperty('value');
  expect(controls.chat('ann', 'yuki').messages).toHaveLength(1);
});

test('a week after an invitation with an unknown outcome, another invitation is sent', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { controls, data } = backend;
  addTownPeople(data, ['sofia']);
  const invite = async () => {
    await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
    return inviteToCircle(controls.circle('street food').id, personId('sofia'));
  };
  controls.planResponse('inviteUsersToCircle', { loseResponse: true });
  expect(await invite()).toHaveProperty('failure');
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 7 * 24 * 60 * 60 * 1000 });
  expect(await invite()).toHaveProperty('value');
  vi.useRealTimers();
  expect(controls.chat('ann', 'sofia').messages).toHaveLength(2);
});
