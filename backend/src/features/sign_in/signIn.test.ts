import { expect, test } from 'vitest';
import { readToken } from '../../jwt.ts';
import type { TokenPair } from '../../sessions.ts';
import { sendRequest, errorCodeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { confirmNumber, getCredentials, callPhoneAuth } from '../../testing/phoneAuth.ts';

const start = backendStarter();
const createSignIn = (lifetimeArgument: string) => `mutation ($credentials: FirebaseAuthInput!) {
  signInWithFirebase(credentials: $credentials ${lifetimeArgument}) {
    user { username } authInfo { accessToken refreshToken }
  }
}`;
const signIn = createSignIn('');
const refreshTokens = `mutation ($accessToken: String!, $refreshToken: String!) {
  refreshTokens(accessToken: $accessToken, refreshToken: $refreshToken) { authInfo { accessToken refreshToken } }
}`;

test('signs in by SMS code', async () => {
  const backend = await start();
  const credentials = await getCredentials(backend, '+12025550101');
  const { data } = await sendRequest(backend, signIn, { credentials });
  expect(data).toMatchObject({ signInWithFirebase: { user: { username: 'ann' } } });
  const { accessToken } = (data!.signInWithFirebase as { authInfo: TokenPair }).authInfo;
  expect(await sendRequest(backend, '{ myProfile { username } }', {}, accessToken)).toEqual({
    data: { myProfile: { username: 'ann' } },
  });
  const shortSignIn = createSignIn('debugOption: { accessTokenTtlSeconds: 20, refreshTokenTtlSeconds: 60 }');
  const { data: shortLived } = await sendRequest(backend, shortSignIn, { credentials });
  const pair = (shortLived!.signInWithFirebase as { authInfo: TokenPair }).authInfo;
  expect(readToken(pair.refreshToken)!.exp - readToken(pair.accessToken)!.exp).toBe(40);
});

test('refuses an ID token of another user, and a phone number without an account', async () => {
  const backend = await start();
  const [ann, unregistered] = [
    await getCredentials(backend, '+12025550101'),
    await getCredentials(backend, '+12025550199'),
  ];
  const getErrorCode = async (credentials: object) =>
    errorCodeOf(await sendRequest(backend, signIn, { credentials }));
  expect(await getErrorCode(unregistered)).toBe('NotFound');
  expect(await getErrorCode({ ...unregistered, thirdPartyUserid: ann.thirdPartyUserid })).toBe(
    'InvalidArgument',
  );
  expect(await getErrorCode({ ...ann, accessToken: backend.controls.signIn('ann').accessToken })).toBe(
    'InvalidArgument',
  );
});

test('an ID token is valid for an hour, and can be renewed with a refresh token', async () => {
  const backend = await start();
  const { uid, idToken, refreshToken } = await confirmNumber(backend, '+12025550101');
  const signInWith = async (accessToken = '') =>
    errorCodeOf(
      await sendRequest(backend, signIn, { credentials: { thirdPartyUserid: uid, accessToken } }),
    ) ?? 'signed in';
  backend.controls.skipTime(3601);
  expect(await signInWith(idToken)).toBe('InvalidArgument');
  const renewed = await callPhoneAuth(backend, 'renew', { refreshToken });
  expect(await signInWith(renewed.idToken)).toBe('signed in');
  expect(await callPhoneAuth(backend, 'renew', { refreshToken: idToken })).toEqual({
    error: 'user-token-expired',
  });
});

test('an SMS code is valid for five minutes, or until the next one is requested', async () => {
  const backend = await start();
  const phoneNumber = '+12025550101';
  const requestCode = async () => {
    const { verificationId } = await callPhoneAuth(backend, 'codes', { phoneNumber: '+1 (202) 555-0101' });
    return { verificationId, code: backend.controls.smsCode(phoneNumber)! };
  };
  expect(await callPhoneAuth(backend, 'codes', { phoneNumber: '202 555 0101' })).toEqual({
    error: 'invalid-phone-number',
  });

  const first = await requestCode();
  const second = await requestCode();
  const wrongCode = { ...second, code: second.code === '000000' ? '000001' : '000000' };
  expect(await callPhoneAuth(backend, 'confirm', first)).toEqual({ error: 'invalid-verification-id' });
  expect(await callPhoneAuth(backend, 'confirm', wrongCode)).toEqual({ error: 'invalid-verification-code' });
  // The code works again, because the first response may have been lost.
  for (const attempt of [second, second])
    expect(await callPhoneAuth(backend, 'confirm', attempt)).toHaveProperty('idToken');

  const third = await requestCode();
  backend.controls.skipTime(301);
  expect(await callPhoneAuth(backend, 'confirm', third)).toEqual({ error: 'session-expired' });
});

test('tokens can be refreshed only if they are valid and belong together', async () => {
  const backend = await start({ shortTokens: true });
  const { controls } = backend;
  const [ann, ben] = [controls.signIn('ann'), controls.signIn('ben')];
  const accessTwice = { accessToken: ann.accessToken, refreshToken: ann.accessToken };
  const forged = { ...ann, refreshToken: ann.refreshToken.replace(/.{4}$/, 'AAAA') };
  const refreshAll = async (...pairs: TokenPair[]) =>
    Promise.all(
      pairs.map(
        async (pair) => errorCodeOf(await sendRequest(backend, refreshTokens, { ...pair })) ?? 'new tokens',
      ),
    );

  expect(await refreshAll(ann, ann, accessTwice)).toEqual(['new tokens', 'new tokens', 'new tokens']);
  const mixed = { ...ann, refreshToken: ben.refreshToken };
  const swapped = { accessToken: ann.refreshToken, refreshToken: ann.refreshToken };
  expect(await refreshAll(mixed, forged, swapped, { accessToken: '', refreshToken: '' })).toEqual(
    Array(4).fill('Unauthenticated'),
  );
  controls.skipTime(21);
  expect(await refreshAll(ann, accessTwice)).toEqual(['new tokens', 'Unauthenticated']);
  controls.skipTime(40);
  expect(await refreshAll(ann)).toEqual(['Unauthenticated']);
  controls.endSessions('ben');
  expect(await refreshAll(ben, controls.signIn('ben'))).toEqual(['Unauthenticated', 'new tokens']);
});

test('with singleUseRefreshTokens, each refresh token works only once', async () => {
  const backend = await start({ singleUseRefreshTokens: true });
  const pair = backend.controls.signIn('ann');
  const responses = [
    await sendRequest(backend, refreshTokens, { ...pair }),
    await sendRequest(backend, refreshTokens, { ...pair }),
  ];
  expect(responses.map(errorCodeOf)).toEqual([undefined, 'Unauthenticated']);
  const { authInfo } = responses[0]!.data!.refreshTokens as { authInfo: TokenPair };
  expect(errorCodeOf(await sendRequest(backend, refreshTokens, { ...authInfo }))).toBeUndefined();
});
