// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { KeptTexts } from '../../../core/session/KeptTexts';
import { readStoredCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { logInWithPhone } from './logIn';
import { PhoneVerificationStore } from './PhoneVerificationStore';
import { requestPhoneCode } from './requestPhoneCode';

const { controls } = backend;
const { phone } = controls.person('ann');
const tokens = () => locate(AuthTokenStore).tokens;
const username = () => locate(UserStore).value.user.username;

async function typeCodeOf(fullNumber: string) {
  locate(PhoneVerificationStore).change({ phoneNumber: fullNumber.replace('+1', '') });
  await requestPhoneCode();
  locate(PhoneVerificationStore).change({ code: controls.smsCode(fullNumber) });
}

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  sessionStorage.clear();
  resetLocator();
});

test('whoever hears of the user finds the tokens', async () => {
  const heard = vi.fn(() => tokens().accessToken);
  locate(UserStore).subscribe(heard);
  await typeCodeOf(phone);
  expect(await logInWithPhone()).toEqual({ value: undefined });
  expect(heard.mock.results).toEqual([{ type: 'return', value: expect.stringMatching(/.+/) }]);
  expect([username(), readStoredCurrentUser().user.username]).toEqual(['ann', 'ann']);
});

test('what was written is kept for whoever signs in, not for nobody', async () => {
  // A page of the session before, or a second tap on "sign out", may still have asked for them.
  locate(KeptTexts).forget();
  await typeCodeOf(phone);
  await logInWithPhone();
  locate(KeptTexts).keep('a chat', 'dear ben');
  expect(sessionStorage.getItem(`texts of ${locate(UserStore).value.user.id}`)).toContain('dear ben');
});

test('a wrong code can be corrected', async () => {
  await typeCodeOf(phone);
  const { code } = locate(PhoneVerificationStore).value;
  locate(PhoneVerificationStore).change({ code: code === '000000' ? '111111' : '000000' });
  expect(await logInWithPhone()).toHaveProperty('failure.type', 'invalidCode');
  locate(PhoneVerificationStore).change({ code });
  expect(await logInWithPhone()).toEqual({ value: undefined });
});

test('a number without an account is told apart', async () => {
  await typeCodeOf('+12025559999');
  expect(await logInWithPhone()).toHaveProperty('failure.type', 'userNotFound');
});

type SignIn = { signInWithFirebase: { user?: object; authInfo?: object } };

test.each([
  ['a lost answer', { loseAnswer: true }],
  [
    'an answer without tokens',
    { change: (data: object) => delete (data as SignIn).signInWithFirebase.authInfo },
  ],
  ['an answer without a user', { change: (data: object) => delete (data as SignIn).signInWithFirebase.user }],
])('after %s nobody is signed in, and the same code still does it', async (_, answer) => {
  await typeCodeOf(phone);
  controls.next('signInWithFirebase', answer);
  expect(await logInWithPhone()).toHaveProperty('failure.type', 'unknown');
  expect([username(), tokens().accessToken]).toEqual(['', '']);
  expect(await logInWithPhone()).toEqual({ value: undefined });
});
