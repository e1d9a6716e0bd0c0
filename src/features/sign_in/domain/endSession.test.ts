// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';
import { phoneAuth } from '../../../core/device/phoneAuth';
import { appRuns } from '../../../core/navigation/appRuns';
import { PendingLink } from '../../../core/navigation/PendingLink';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { noTokens } from '../../../core/session/authTokens';
import { noProfile } from '../../../core/session/privateProfile';
import { readStoredCurrentUser, saveCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { endSession, signOut } from './endSession';

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));

test.each([
  ['never finishes', () => new Promise<void>(() => {})],
  ['fails', () => Promise.reject(new Error('no connection'))],
])('simultaneous calls end the session once, even if signing out of Firebase %s', async (_, signOut) => {
  vi.spyOn(phoneAuth, 'signOut').mockImplementation(signOut);
  const ann = { ...noProfile, user: { ...noProfile.user, id: 'ann' } };
  saveCurrentUser(ann);
  locate(UserStore).publish(ann);
  await locate(AuthTokenStore).saveAuthTokens({ accessToken: 'access', refreshToken: 'refresh' });
  const { number } = appRuns.value;

  await Promise.all([endSession(), endSession(), endSession()]);

  expect(appRuns.value.number).toBe(number + 1);
  expect([locate(UserStore).value, readStoredCurrentUser()]).toEqual([noProfile, noProfile]);
  expect(locate(AuthTokenStore).tokens).toEqual(noTokens);
  expect(localStorage.getItem('GQL_ACCESS_TOKEN')).toBeNull();
});

test.each([
  ['is kept if the session had expired', endSession, { type: 'post', id: '7' }],
  ['is dropped if the user signs out', signOut, undefined],
] as const)('a link opened just before the session ends %s', async (_, endCurrentSession, expectedLink) => {
  locate(UserStore).publish({ ...noProfile, user: { ...noProfile.user, id: 'ann' } });
  locate(PendingLink).put({ type: 'post', id: '7' });
  locate(PendingLink).take();
  await endCurrentSession();
  expect(locate(PendingLink).take()).toEqual(expectedLink);
});
