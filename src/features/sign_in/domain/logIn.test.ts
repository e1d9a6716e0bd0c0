// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { phoneAuth, type SentCode } from '../../../core/device/phoneAuth';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { DraftTexts } from '../../../core/session/DraftTexts';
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

test('the tokens are available as soon as the user is published', async () => {
  const subscriber = vi.fn(() => tokens().accessToken);
  locate(UserStore).subscribe(subscriber);
  await typeCodeOf(phone);
  expect(await logInWithPhone()).toEqual({ value: undefined });
  expect(subscriber.mock.results).toEqual([{ type: 'return', value: expect.stringMatching(/.+/) }]);
  expect([username(), readStoredCurrentUser().user.username]).toEqual(['ann', 'ann']);
});

test('drafts written after a sign-in are stored', async () => {
  // Simulates a closed `DraftTexts` without a user. A page of the previous session, or a second tap on "sign out", can
  // leave one behind.
  locate(DraftTexts).forget();
  await typeCodeOf(phone);
  await logInWithPhone();
  locate(DraftTexts).save('a chat', 'dear ben');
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

test('an expired code is reported, and a new one works', async () => {
  await typeCodeOf(phone);
  controls.skipTime(301);
  expect(await logInWithPhone()).toHaveProperty('failure.type', 'expiredCode');
  await typeCodeOf(phone);
  expect(await logInWithPhone()).toEqual({ value: undefined });
});

test('a phone number without an account fails with userNotFound', async () => {
  await typeCodeOf('+12025559999');
  expect(await logInWithPhone()).toHaveProperty('failure.type', 'userNotFound');
});

type SignIn = { signInWithFirebase: { user?: object; authInfo?: object } };

test.each([
  ['a lost response', { loseResponse: true }],
  [
    'a response without tokens',
    { change: (data: object) => delete (data as SignIn).signInWithFirebase.authInfo },
  ],
  [
    'a response without a user',
    { change: (data: object) => delete (data as SignIn).signInWithFirebase.user },
  ],
])('after %s, no user is signed in, and the same code still works', async (_, response) => {
  await typeCodeOf(phone);
  controls.planResponse('signInWithFirebase', response);
  expect(await logInWithPhone()).toHaveProperty('failure.type', 'unknown');
  expect([username(), tokens().accessToken]).toEqual(['', '']);
  expect(await logInWithPhone()).toEqual({ value: undefined });
});

/** This function and `holdTokenStorage` delay a sign-in until `release` is called. */
const holdResponse = () => controls.planResponse('signInWithFirebase', { hold: true });
function holdTokenStorage() {
  const { promise: arrived, resolve: resolveArrived } = Promise.withResolvers<void>();
  const { promise: released, resolve: release } = Promise.withResolvers<void>();
  vi.spyOn(secureStore, 'write').mockImplementationOnce(async () => (resolveArrived(), released));
  return { arrived, release };
}

test.each([
  ['a slow response', holdResponse],
  ['a slow refusal', () => controls.planResponse('signInWithFirebase', { hold: true, refuse: 'NotFound' })],
  ['slow storage of the tokens', holdTokenStorage],
])('a sign-in that is aborted during %s starts no session', async (_, hold) => {
  const heldStep = hold();
  await typeCodeOf(phone);
  const annsSignIn = logInWithPhone();
  await heldStep.arrived;
  locate(SignInAttempt).close();
  heldStep.release();
  expect(await annsSignIn).toHaveProperty('failure.type', 'aborted');
  expect([username(), tokens().accessToken, readStoredCurrentUser().user.id]).toEqual(['', '', '']);
});

test('the latest sign-in wins while the tokens of another user are still being stored', async () => {
  const heldStep = holdTokenStorage();
  await typeCodeOf(phone);
  const annsSignIn = logInWithPhone();
  await heldStep.arrived;
  const { accessToken: annsToken } = tokens();
  await typeCodeOf(controls.person('ben').phone);
  const bensSignIn = logInWithPhone();
  // Ben's tokens are only in memory until Ann's are stored.
  await vi.waitFor(() => expect(tokens().accessToken).not.toBe(annsToken));
  heldStep.release();
  expect(await Promise.all([annsSignIn, bensSignIn])).toMatchObject([
    { failure: { type: 'aborted' } },
    { value: undefined },
  ]);
  expect([username(), readStoredCurrentUser().user.username]).toEqual(['ben', 'ben']);
  expect(localStorage.getItem('GQL_ACCESS_TOKEN')).toBe(tokens().accessToken);
});

test('a late response to an earlier code request is ignored', async () => {
  const { promise: lateResponse, resolve: resolveLateResponse } = Promise.withResolvers<SentCode>();
  vi.spyOn(phoneAuth, 'requestCode').mockImplementationOnce(() => lateResponse);
  const earlierRequest = requestPhoneCode();
  await typeCodeOf(phone);
  resolveLateResponse({ verificationId: 'of another number', code: '', isVerified: false });
  await earlierRequest;
  expect(await logInWithPhone()).toEqual({ value: undefined });
});

test('changing the phone number succeeds even if the response is lost', async () => {
  await typeCodeOf(phone);
  await logInWithPhone();
  await typeCodeOf('+12025559998');
  controls.planResponse('updateUserPhone', { loseResponse: true });
  expect(await changePhoneNumber()).toEqual({ value: undefined });
});
