// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { noTokens } from '../../../core/session/authTokens';
import { noProfile } from '../../../core/session/privateProfile';
import { SessionSteps } from '../../../core/session/SessionSteps';
import { readStoredCurrentUser, saveCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { endSession } from './endSession';

test('a session ends once and in any case, however often it is refused', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const ann = { ...noProfile, user: { ...noProfile.user, id: 'ann' } };
  saveCurrentUser(ann);
  locate(UserStore).publish(ann);
  await locate(AuthTokenStore).saveAuthTokens({ accessToken: 'access', refreshToken: 'refresh' });
  const left = vi.fn();
  const fails = () => {
    throw new Error('a step that fails');
  };
  const waitsForNetwork = () => new Promise(() => {});
  locate(SessionSteps).logOut.push(fails, waitsForNetwork, left);

  await Promise.all([endSession(), endSession(), endSession()]);

  expect(left).toHaveBeenCalledOnce();
  expect([locate(UserStore).value, readStoredCurrentUser()]).toEqual([noProfile, { value: noProfile }]);
  expect(locate(AuthTokenStore).changes.value).toEqual(noTokens);
  expect(sessionStorage.getItem('GQL_ACCESS_TOKEN')).toBeNull();
});
