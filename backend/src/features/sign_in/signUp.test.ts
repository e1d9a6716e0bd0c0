import { expect, test } from 'vitest';
import type { Backend } from '../../server.ts';
import { sendRequest, errorCodeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { getCredentials } from '../../testing/phoneAuth.ts';
import { someInterests } from '../onboarding/sample/someInterests.ts';

const start = backendStarter();

const signUp = (backend: Backend, credentials: object, username: string) =>
  sendRequest(
    backend,
    `mutation ($credentials: FirebaseAuthInput!, $userInfo: UserSignUpInput!) {
      signUpWithFirebase(credentials: $credentials, userInfo: $userInfo) {
        user { username fullName phone languages age } authInfo { accessToken }
      }
    }`,
    { credentials, userInfo: { username, displayName: 'Zed', birthDate: '1990-05-31', languageCodes: [''] } },
  );

test('a verified phone number can create only one account, with a free user name', async () => {
  const backend = await start({ scenario: someInterests });
  const zed = await getCredentials(backend, '+12025550155');
  expect(errorCodeOf(await signUp(backend, { ...zed, accessToken: 'forged' }, 'zed'))).toBe(
    'InvalidArgument',
  );
  expect(errorCodeOf(await signUp(backend, zed, 'ann'))).toBe('AlreadyExists');
  const { data } = await signUp(backend, zed, 'zed');
  expect(data).toMatchObject({
    signUpWithFirebase: {
      user: { username: 'zed', fullName: 'Zed', phone: '+12025550155', languages: [] },
      authInfo: { accessToken: expect.stringContaining('.') },
    },
  });
  expect(errorCodeOf(await signUp(backend, zed, 'zed2'))).toBe('AlreadyExists');
});

test('a changed phone number must be verified and unused, and then signs its owner in', async () => {
  const backend = await start({ scenario: someInterests });
  const changePhone = async (phone: string) => {
    const { accessToken } = await getCredentials(backend, phone);
    const request = backend.controls.runAs(
      'ann',
      'mutation ($firebaseToken: String!) { updateUserPhone(firebaseToken: $firebaseToken) { success } }',
      { firebaseToken: accessToken },
    );
    return request.then(
      () => 'done',
      (error: unknown) => String(error),
    );
  };
  expect(await changePhone(backend.controls.person('ben').phone)).toContain('AlreadyExists');
  expect(await changePhone('+12025550156')).toBe('done');
  expect(backend.controls.person('ann')).toMatchObject({ phone: '+12025550156' });
  const credentials = await getCredentials(backend, '+12025550156');
  const signIn = await sendRequest(
    backend,
    'mutation ($credentials: FirebaseAuthInput!) { signInWithFirebase(credentials: $credentials) { user { username } } }',
    { credentials },
  );
  expect(signIn.data).toEqual({ signInWithFirebase: { user: { username: 'ann' } } });
});
