// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { afterEach, expect, test, vi } from 'vitest';
import { devicesByToken } from '../../../../backend/src/features/notifications/devices.ts';
import { launcherBadge } from '../../../core/device/launcherBadge';
import { network } from '../../../core/device/network';
import { pushMessaging } from '../../../core/device/pushMessaging';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { forgetSession, locate } from '../../../dependency_injection/locator';
import { refreshMyProfile } from '../../profiles/domain/loadUser';
import { incrementAppBadgeFromBackground, setAppBadgeCount } from './appBadge';
import { deleteLeftoverToken, PushNotificationsService } from './PushNotificationsService';

const { controls, data } = backend;
afterEach(() => vi.restoreAllMocks());

async function signIn(username: string) {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn(username));
  await refreshMyProfile();
  await locate(PushNotificationsService).updateDeviceToken();
}

const getTokenOwners = () =>
  [...devicesByToken(data)].map(([token, { personId }]) => [token, data.people.get(personId)?.username]);

test('after an offline sign-out, the next user gets a new push token', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  let token = 1;
  let isOnline = true;
  vi.spyOn(pushMessaging, 'readToken').mockImplementation(async () => `token ${token}`);
  vi.spyOn(pushMessaging, 'deleteToken').mockImplementation(async () => {
    if (!isOnline) throw new Error('no network');
    token += 1;
  });
  await signIn('ann');

  isOnline = false;
  forgetSession();
  await vi.waitFor(() => expect(pushMessaging.deleteToken).toHaveBeenCalledOnce());
  isOnline = true;
  await signIn('ben');

  expect(getTokenOwners()).toEqual([
    ['token 1', 'ann'],
    ['token 2', 'ben'],
  ]);
});

test('sending the push token is retried while the back end restarts', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(pushMessaging, 'readToken').mockResolvedValue('retried token');
  controls.planResponse('notificationSaveDeviceToken', { status: 502, times: 2 });
  await signIn('ann');
  expect(getTokenOwners()).toContainEqual(['retried token', 'ann']);
});

test('after an offline sign-out, the push token is deleted once the device is online', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const onDeleted = vi.fn();
  vi.spyOn(pushMessaging, 'deleteToken').mockImplementation(async () => {
    if (network.value === 'offline') throw new Error('no network');
    onDeleted();
  });
  await signIn('ann');
  network.publish('offline');
  forgetSession();
  // The restarted app calls this.
  const deletion = deleteLeftoverToken();
  await vi.waitFor(() => expect(pushMessaging.deleteToken).toHaveBeenCalled());
  network.publish('online');
  await deletion;
  expect(onDeleted).toHaveBeenCalledOnce();
});

test('the next user gets push messages even if the last session ended while its token was being sent', async () => {
  vi.spyOn(pushMessaging, 'readToken').mockResolvedValue('token 3');
  const heldRequest = controls.planResponse('notificationSaveDeviceToken', { hold: true });
  void signIn('ann');
  await heldRequest.arrived;
  forgetSession();
  heldRequest.release();
  await signIn('ben');
  expect(getTokenOwners()).toContainEqual(['token 3', 'ben']);
});

test('a sign-out deletes the push token even if the storage is full', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const deleteToken = vi.spyOn(pushMessaging, 'deleteToken');
  await signIn('ann');
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  forgetSession();
  await vi.waitFor(() => expect(deleteToken).toHaveBeenCalledOnce());
});

test('push messages increase the badge until the number from the back end replaces it', async () => {
  const show = vi.spyOn(launcherBadge, 'show');
  await Promise.all([
    setAppBadgeCount(2),
    incrementAppBadgeFromBackground(),
    incrementAppBadgeFromBackground(),
  ]);
  await setAppBadgeCount(0);
  expect(show.mock.calls).toEqual([
    [2, 0],
    [3, 2],
    [4, 3],
    [0, 4],
  ]);
});
