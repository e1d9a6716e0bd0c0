import { expect, test } from 'vitest';
import type { Backend } from '../../server.ts';
import { twoMembers } from '../../sample/twoMembers.ts';
import { sendRequest, errorCodeOf, outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { confirmNumber, callPhoneAuth } from '../../testing/phoneAuth.ts';

const start = backendStarter();
const redirectUri = 'https://ombrel.example/login';

/** Grants the app access to an account, like a tap on the service's page, and returns the code. */
async function grantAccess(backend: Backend, service: string, account: string) {
  const page = await fetch(
    `${backend.url}/outside/${service}/authorize?state=s&redirect_uri=${encodeURIComponent(redirectUri)}`,
  );
  const [, redirectAddress = ''] =
    new RegExp(`href="([^"]+)">Continue as ${account}`).exec(await page.text()) ?? [];
  const { searchParams } = new URL(redirectAddress.replaceAll('&#38;', '&'));
  expect(searchParams.get('state')).toBe('s');
  return searchParams.get('code')!;
}

test('signing in with Discord creates only one account, and a code works only once', async () => {
  const backend = await start({ scenario: twoMembers });
  const signIn = (code: string) =>
    sendRequest(
      backend,
      'mutation ($code: String!) { signInWithDiscord(credentials: { code: $code }) { user { id username meta { pendingSteps } } } }',
      { code },
    );
  const code = await grantAccess(backend, 'discord', 'lanternfish');
  const first = await signIn(code);
  expect(first.data).toMatchObject({
    signInWithDiscord: { user: { username: 'lanternfish', meta: { pendingSteps: ['Age', 'Circles'] } } },
  });
  expect(errorCodeOf(await signIn(code))).toBe('InvalidArgument');
  expect(errorCodeOf(await signIn(await grantAccess(backend, 'roblox', 'TinyTycoon')))).toBe(
    'InvalidArgument',
  );
  expect(await signIn(await grantAccess(backend, 'discord', 'lanternfish'))).toEqual(first);
});

test('signing in by user name requires the captcha, and the code that was sent to the phone', async () => {
  const backend = await start({ scenario: twoMembers });
  const requestCode = (recaptchaToken: string, username = 'Ann') =>
    sendRequest(
      backend,
      `mutation ($username: String!, $recaptchaToken: String!) {
        signInWithUsername(username: $username, recaptchaToken: $recaptchaToken) { signInMethod maskedIdentifier sessionInfo }
      }`,
      { username, recaptchaToken },
    );
  const checkCode = (code: string, sessionInfo: string) =>
    sendRequest(
      backend,
      `mutation ($code: String!, $sessionInfo: String!) {
        checkVerificationCode(code: $code, sessionInfo: $sessionInfo) { user { username } authInfo { refreshToken } }
      }`,
      { code, sessionInfo },
    );
  expect(errorCodeOf(await requestCode('No token'))).toBe('PermissionDenied');
  const script = await (await fetch(`${backend.url}/recaptcha/api.js`)).text();
  const token = /"([\w-]{36})"/.exec(script)![1]!;
  expect(errorCodeOf(await requestCode(token, 'nobody'))).toBe('NotFound');

  const { data } = await requestCode(token);
  const codeRequest = data!.signInWithUsername as { sessionInfo: string };
  expect(codeRequest).toMatchObject({ signInMethod: 'PHONE', maskedIdentifier: '+1***01' });
  const code = backend.controls.smsCode(backend.controls.person('ann').phone)!;
  const wrongCode = code === '000000' ? '000001' : '000000';
  expect(errorCodeOf(await checkCode(wrongCode, codeRequest.sessionInfo))).toBe('InvalidArgument');
  expect(await checkCode(code, codeRequest.sessionInfo)).toMatchObject({
    data: {
      checkVerificationCode: {
        user: { username: 'ann' },
        authInfo: { refreshToken: expect.stringContaining('.') },
      },
    },
  });
});

test('a new Google user can add a phone number, unless it belongs to another user', async () => {
  const backend = await start({ scenario: twoMembers });
  const signIn = async (account: string) =>
    callPhoneAuth(backend, 'account', {
      service: 'google',
      code: await grantAccess(backend, 'google', account),
    });
  const ann = backend.controls.person('ann');
  expect(await signIn(ann.email)).toHaveProperty('uid', ann.firebaseUid);

  const sam = await signIn('sam@mail.test');
  expect(await confirmNumber(backend, ann.phone, sam.idToken)).toEqual({
    error: 'credential-already-in-use',
  });
  expect(await confirmNumber(backend, '+12025550198', sam.idToken)).toHaveProperty('uid', sam.uid);
  // From now on the number alone leads to the same user.
  expect(await confirmNumber(backend, '+12025550198')).toHaveProperty('uid', sam.uid);
});

test('an account can be linked by only one person, and a typed Roblox name can change only once a week', async () => {
  const backend = await start({ scenario: twoMembers });
  const { controls } = backend;
  const linkDiscord = async (username: string, account: string, uri = redirectUri) =>
    outcomeOf(
      controls.runAs(
        username,
        'mutation ($request: LinkDiscordAccountInput!) { linkDiscordAccount(request: $request) { account { username } } }',
        { request: { code: await grantAccess(backend, 'discord', account), redirectUri: uri } },
      ),
    );
  const setRobloxName = (username: string) =>
    outcomeOf(
      controls.runAs(
        'ann',
        `mutation { linkRobloxAccountSimplified(request: { username: "${username}" }) { success } }`,
      ),
    );
  expect(await linkDiscord('ann', 'lanternfish', 'https://elsewhere.test/login')).toBe('InvalidArgument');
  expect(await linkDiscord('ann', 'lanternfish')).toBe('done');
  expect(await linkDiscord('ben', 'lanternfish')).toBe('AlreadyExists');

  expect([
    await setRobloxName('AnnBuilds'),
    await setRobloxName('AnnBuilds'),
    await setRobloxName('Other'),
  ]).toEqual(['done', 'done', 'PermissionDenied']);
  controls.skipTime(7 * 24 * 3600);
  expect(await setRobloxName('Other')).toBe('done');
  controls.skipTime(7 * 24 * 3600);
  expect(await setRobloxName('TinyTycoon')).toBe('done');
  // Ann only typed this name. Ben can prove that the account is his, so he can link it too.
  const code = await grantAccess(backend, 'roblox', 'TinyTycoon');
  const linking = controls.runAs(
    'ben',
    `mutation { linkRobloxAccount(request: { code: "${code}", redirectUri: "${redirectUri}" }) { account { name } } }`,
  );
  expect(await outcomeOf(linking)).toBe('done');
  expect(
    await controls.runAs('ann', '{ getLinkedAccounts { roblox { name nickname } discord { username } } }'),
  ).toEqual({
    getLinkedAccounts: {
      roblox: { name: 'TinyTycoon', nickname: 'TinyTycoon' },
      discord: { username: 'lanternfish' },
    },
  });
});
