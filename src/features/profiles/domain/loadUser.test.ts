// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { readStoredCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { loadMyFollowCounts, loadUser, refreshMyProfile } from './loadUser';

const { controls } = backend;

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
});

test('stores the signed-in user for the next app start, and loads both follow counts', async () => {
  expect(readStoredCurrentUser().user.username).toBe('ann');
  await controls.runAs(
    'ben',
    'mutation($id: ID!) { changeFollowStatus(userId: $id, shouldFollow: true) { success } }',
    { id: controls.person('ann').id },
  );
  expect(await loadMyFollowCounts()).toEqual({ followers: 1, following: 0 });
  controls.planResponse('getUserStats', { refuse: 'Internal' });
  expect(await loadMyFollowCounts()).toEqual({ followers: 1, following: undefined });
});

test('a response without a user does not sign the user out', async () => {
  controls.planResponse('myProfile', { change: (data) => (data.myProfile = {}) });
  expect(await refreshMyProfile()).toHaveProperty('failure');
  expect(locate(UserStore).value.user.username).toBe('ann');
});

test('sends no request for an empty user id', async () => {
  const requestsBefore = controls.requests.of('user').length;
  expect(await loadUser('')).toHaveProperty('failure.cause', 'userId was null');
  expect(controls.requests.of('user')).toHaveLength(requestsBefore);
});
