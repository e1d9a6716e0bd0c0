// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { failed } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { logInFailure } from '../../sign_in/domain/logInFailure';
import { PhoneVerificationStore } from '../../sign_in/domain/PhoneVerificationStore';
import { signUp } from '../../sign_in/domain/signUp';
import { emptyForm } from './OnboardingForm';
import { register } from './register';

vi.mock('../../sign_in/domain/signUp', () => ({ signUp: vi.fn() }));

test.each([
  ['is registered if it was verified', true, '2025550102'],
  ['is left out if it was never verified', false, ''],
])('a phone number %s', async (_, isVerified, phone) => {
  vi.mocked(signUp).mockResolvedValue(failed(logInFailure('aborted')));
  const user = { uid: 'zed', readIdToken: async () => '' };
  const store = locate(PhoneVerificationStore);
  store.setNumber({ ...store.value, phoneNumber: '2025550102' });
  if (isVerified) store.change({ user });
  await register({ ...emptyForm, username: 'zed', authentication: { user, authenticatedOn: 'methods' } });
  expect(signUp).toHaveBeenLastCalledWith(user, expect.objectContaining({ phone }));
});
