/*
 * Tests signing in and linking accounts through outside services, against the backend's own
 * imitation of their pages. allow plays the part of the user who grants access, and the code it
 * returns is then passed to a mutation or to the phone sign-in. The tests check that codes, phone
 * numbers and linked accounts lead to the right person, and that they are refused where they
 * belong to somebody else.
 */
import { expect, test } from 'vitest';
import type { Backend } from '../../server.ts';
import { twoMembers } from '../../sample/twoMembers.ts';
import { ask, codeOf, outcome } from '../../testing/ask.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { confirmNumber, phoneAuth } from '../../testing/phoneAuth.ts';

const start = backendStarter();
const redirectUri = 'https://ombrel.example/login';

/** Grants the app access to an account, like a tap on the service's page, and returns the code. */
async function allow(backend: Backend, service: string, account: string) {
  const page = await fetch(
    `${backend.url}/outside/${service}/authorize?state=s&redirect_uri=${encodeURIComponent(redirectUri)}`,
  );
  // Finds the link labelled with the given account. If the page offers none, address stays empty
  // and new URL throws, which fails the test.
  const [, address = ''] = new RegExp(`href="([^"]+)">Continue as ${account}`).exec(await page.text()) ?? [];
  // The address comes from HTML, where & is written as a character reference. It has to be
  // restored before the parameters can be told apart.
  const { searchParams } = new URL(address.replaceAll('&#38;', '&'));
  expect(searchParams.get('state')).toBe('s');
  return searchParams.get('code')!;
}

test('signing in with Discord creates only one account, and a code works only once', async () => {
  const backend = await start({ scenario: twoMembers });
  const signIn = (code: string) =>
    ask(
      backend,
      'mutation ($code: String!) { signInWithDiscord(credentials: { code: $code }) { user { id username meta { pendingSteps } } } }',
      { code },
    );
  const code = await allow(backend, 'discord', 'lanternfish');
  const first = await signIn(code);
  expect(first.data).toMatchObject({
    signInWithDiscord: { user: { username: 'lanternfish', meta: { pendingSteps: ['Age', 'Circles'] } } },
  });
  // The same code a second time is refused, although the account now exists.
  expect(codeOf(await signIn(code))).toBe('InvalidArgument');
  // A fresh code from another service does not work for Discord either.
  expect(codeOf(await signIn(await allow(backend, 'roblox', 'TinyTycoon')))).toBe('InvalidArgument');
  // The whole answer equals the first one, including the id, so the second sign-in found the
  // existing account.
  expect(await signIn(await allow(backend, 'discord', 'lanternfish'))).toEqual(first);
});

test('signing in by user name requires the captcha, and the code that was sent to the phone', async () => {
  const backend = await start({ scenario: twoMembers });
  // The default name is "Ann" while the account is called "ann", so these requests also show that
  // capital letters don't matter.
  const request = (recaptchaToken: string, username = 'Ann') =>
    ask(
      backend,
      `mutation ($username: String!, $recaptchaToken: String!) {
        signInWithUsername(username: $username, recaptchaToken: $recaptchaToken) { signInMethod maskedIdentifier sessionInfo }
      }`,
      { username, recaptchaToken },
    );
  const check = (code: string, sessionInfo: string) =>
    ask(
      backend,
      `mutation ($code: String!, $sessionInfo: String!) {
        checkVerificationCode(code: $code, sessionInfo: $sessionInfo) { user { username } authInfo { refreshToken } }
      }`,
      { code, sessionInfo },
    );
  expect(codeOf(await request('No token'))).toBe('PermissionDenied');
  const script = await (await fetch(`${backend.url}/recaptcha/api.js`)).text();
  // The captcha script contains the token as a quoted string of 36 characters, which the test
  // reads out as the app's page would receive it.
  const token = /"([\w-]{36})"/.exec(script)![1]!;
  // The token is accepted this time, so the refusal is about the name.
  expect(codeOf(await request(token, 'nobody'))).toBe('NotFound');

  const { data } = await request(token);
  const sent = data!.signInWithUsername as { sessionInfo: string };
  expect(sent).toMatchObject({ signInMethod: 'PHONE', maskedIdentifier: '+1***01' });
  const code = backend.controls.smsCode(backend.controls.person('ann').phone)!;
  // Makes sure that the wrong code differs from the one sent, even if that happens to be 000000.
  const wrong = code === '000000' ? '000001' : '000000';
  expect(codeOf(await check(wrong, sent.sessionInfo))).toBe('InvalidArgument');
  // The wrong attempt above did not use up the sessionInfo: the right code still works with it.
  expect(await check(code, sent.sessionInfo)).toMatchObject({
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
  // Each call grants access anew, because a code is needed for every sign-in.
  const enter = async (account: string) =>
    phoneAuth(backend, 'account', { service: 'google', code: await allow(backend, 'google', account) });
  const ann = backend.controls.person('ann');
  // Ann's e-mail address is already known, so Google leads to her existing user.
  expect(await enter(ann.email)).toHaveProperty('uid', ann.firebaseUid);

  const sam = await enter('sam@mail.test');
  // Passing Sam's idToken asks to add the number to his user, which fails because Ann has it.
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
  // Each call gets a fresh code, so a refusal can't come from a used one. The address can be
  // varied to differ from the one the code was granted for.
  const link = async (username: string, account: string, address = redirectUri) =>
    outcome(
      controls.ask(
        username,
        'mutation ($request: LinkDiscordAccountInput!) { linkDiscordAccount(request: $request) { account { username } } }',
        { request: { code: await allow(backend, 'discord', account), redirectUri: address } },
      ),
    );
  const name = (username: string) =>
    outcome(
      controls.ask(
        'ann',
        `mutation { linkRobloxAccountSimplified(request: { username: "${username}" }) { success } }`,
      ),
    );
  // The code was granted for redirectUri, so naming another address is refused. The next line
  // shows that the account itself is fine.
  expect(await link('ann', 'lanternfish', 'https://elsewhere.test/login')).toBe('InvalidArgument');
  expect(await link('ann', 'lanternfish')).toBe('done');
  expect(await link('ben', 'lanternfish')).toBe('AlreadyExists');

  // The requests run one after another. Typing the same name again is no change and is accepted; a
  // different name within the week is refused.
  expect([await name('AnnBuilds'), await name('AnnBuilds'), await name('Other')]).toEqual([
    'done',
    'done',
    'PermissionDenied',
  ]);
  controls.skipTime(7 * 24 * 3600);
  expect(await name('Other')).toBe('done');
  // The change to "Other" starts a new week, so the time has to be skipped again before the next
  // name.
  controls.skipTime(7 * 24 * 3600);
  expect(await name('TinyTycoon')).toBe('done');
  // Ann only typed this name. Ben can prove that the account is his, so he can link it too.
  const code = await allow(backend, 'roblox', 'TinyTycoon');
  const proven = controls.ask(
    'ben',
    `mutation { linkRobloxAccount(request: { code: "${code}", redirectUri: "${redirectUri}" }) { account { name } } }`,
  );
  expect(await outcome(proven)).toBe('done');
  // Ben's proven link doesn't take the typed name away from Ann, and her Discord account is still
  // linked.
  expect(
    await controls.ask('ann', '{ getLinkedAccounts { roblox { name nickname } discord { username } } }'),
  ).toEqual({
    getLinkedAccounts: {
      roblox: { name: 'TinyTycoon', nickname: 'TinyTycoon' },
      discord: { username: 'lanternfish' },
    },
  });
});
