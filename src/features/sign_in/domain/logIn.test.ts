// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { phoneAuth, type SentCode } from '../../../core/device/phoneAuth';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { KeptTexts } from '../../../core/session/KeptTexts';
import { readStoredCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { secureStore } from '../../../core/storage/secureStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { changePhoneNumber } from './changePhoneNumber';
import { logInWithPhone } from './logIn';
import { PhoneVerificationStore } from './PhoneVerificationStore';
import { requestPhoneCode } from './requestPhoneCode';
import { SignInAttempt } from './SignInAttempt';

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
  localStorage.clear();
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
  expect(JSON.stringify(localStorage)).toContain('dear ben');
});

test('a wrong code can be corrected', async () => {
  await typeCodeOf(phone);
  const { code } = locate(PhoneVerificationStore).value;
  locate(PhoneVerificationStore).change({ code: code === '000000' ? '111111' : '000000' });
  expect(await logInWithPhone()).toHaveProperty('failure.type', 'invalidCode');
  locate(PhoneVerificationStore).change({ code });
  expect(await logInWithPhone()).toEqual({ value: undefined });
});

test('whoever types a code too late is told so, and the next one counts', async () => {
  await typeCodeOf(phone);
  controls.skipTime(301);
  expect(await logInWithPhone()).toHaveProperty('failure.type', 'expiredCode');
  await typeCodeOf(phone);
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

/** Lets Ann's sign-in go on only later. */
const slowAnswer = () => controls.next('signInWithFirebase', { hold: true });
function slowStore() {
  const { promise: arrived, resolve: arrive } = Promise.withResolvers<void>();
  const { promise: released, resolve: release } = Promise.withResolvers<void>();
  vi.spyOn(secureStore, 'write').mockImplementationOnce(async () => (arrive(), released));
  return { arrived, release };
}

test.each([
  ['the back end', slowAnswer],
  [
    'a back end that then refused it',
    () => controls.next('signInWithFirebase', { hold: true, refuse: 'NotFound' }),
  ],
  ['the store', slowStore],
])('a sign-in that was left while %s was slow starts no session', async (_, slowDown) => {
  const slow = slowDown();
  await typeCodeOf(phone);
  const ann = logInWithPhone();
  await slow.arrived;
  locate(SignInAttempt).close();
  slow.release();
  expect(await ann).toHaveProperty('failure.type', 'left');
  expect([username(), tokens().accessToken, readStoredCurrentUser().user.id]).toEqual(['', '', '']);
});

test('whoever began to sign in last stays, though the store is slow with somebody else', async () => {
  const slow = slowStore();
  await typeCodeOf(phone);
  const ann = logInWithPhone();
  await slow.arrived;
  const { accessToken: anns } = tokens();
  await typeCodeOf(controls.person('ben').phone);
  const ben = logInWithPhone();
  // Ben's tokens wait for those of Ann to be written.
  await vi.waitFor(() => expect(tokens().accessToken).not.toBe(anns));
  slow.release();
  expect(await Promise.all([ann, ben])).toMatchObject([{ failure: { type: 'left' } }, { value: undefined }]);
  expect([username(), readStoredCurrentUser().user.username]).toEqual(['ben', 'ben']);
  expect(localStorage.getItem('GQL_ACCESS_TOKEN')).toBe(tokens().accessToken);
});

test('a late answer to an earlier request for a code does not count', async () => {
  const { promise: early, resolve: answerLate } = Promise.withResolvers<SentCode>();
  vi.spyOn(phoneAuth, 'requestCode').mockImplementationOnce(() => early);
  const earlier = requestPhoneCode();
  await typeCodeOf(phone);
  answerLate({ verificationId: 'of another number', code: '', isProven: false });
  await earlier;
  expect(await logInWithPhone()).toEqual({ value: undefined });
});

test('a new number counts as changed when only the answer got lost', async () => {
  await typeCodeOf(phone);
  await logInWithPhone();
  await typeCodeOf('+12025559998');
  controls.next('updateUserPhone', { loseAnswer: true });
  expect(await changePhoneNumber()).toEqual({ value: undefined });
});
