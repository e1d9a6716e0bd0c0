// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { loadFollowCounts } from '../../profiles/domain/loadUser';
import { MyNotificationSettings } from './MyNotificationSettings';
import { loadPrivacySettings } from './privacySettings';

test('what only reads is asked until it is answered, also where the back end takes it as a change', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { controls } = backend;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  for (const name of ['getNotificationSettings', 'getPrivacySettings', 'getUserStats'])
    controls.next(name, { status: 502 });
  const answers = await Promise.all([
    locate(MyNotificationSettings).load(),
    loadPrivacySettings(),
    loadFollowCounts(controls.person('ann').id),
  ]);
  expect(answers.map((answer) => 'value' in answer)).toEqual([true, true, true]);
});
