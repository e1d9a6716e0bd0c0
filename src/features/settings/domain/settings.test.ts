// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { delay } from '../../../core/delay';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { getUserStats } from '../../profiles/domain/loadUser';
import { MyNotificationSettings } from './MyNotificationSettings';
import { loadPrivacySettings, savePrivacySettings } from './privacySettings';

const { controls } = backend;

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
});

test('loading settings is retried, even if the schema declares it as a mutation', async () => {
  for (const name of ['getNotificationSettings', 'getPrivacySettings', 'getUserStats'])
    controls.planResponse(name, { status: 502 });
  const results = await Promise.all([
    locate(MyNotificationSettings).load(),
    loadPrivacySettings(),
    getUserStats(controls.person('ann').id),
  ]);
  expect(results.map((result) => 'value' in result)).toEqual([true, true, true]);
});

test('changing a notification setting keeps a change made on another device', async () => {
  const settings = locate(MyNotificationSettings);
  await settings.load();
  controls.person('ann').disabledNotifications.add('likes');
  await settings.setEnabled('comments', false);
  expect(controls.person('ann').disabledNotifications).toEqual(new Set(['likes', 'comments']));
  expect(settings.state.value).toMatchObject({ likes: false, comments: false, mentions: true });
});

test('loading the privacy settings waits for a change in flight', async () => {
  const heldChange = controls.planResponse('updatePrivacySettings', { hold: true });
  void savePrivacySettings(true);
  await heldChange.arrived;
  const loading = loadPrivacySettings();
  // Without waiting, the request would have its response by now.
  await delay(100);
  heldChange.release();
  expect(await loading).toEqual({ value: true });
});
