// @vitest-environment jsdom
import { backend } from '../../../tools/testBackend';
import { GraphQLError } from 'graphql';
import { beforeEach, expect, test, vi } from 'vitest';
import { forgetSession, locate, resetLocator } from '../../dependency_injection/locator';
import { network } from '../device/network';
import { delay } from '../delay';
import { AuthTokenStore } from '../session/AuthTokenStore';
import { extractGraphQLErrorCode, isOutcomeUnknown } from './GraphQLFailure';
import { Upload } from './prepareVariables';
import { runGraphQLQuery, runGraphQLRequest } from './runGraphQL';

const { controls } = backend;
const whoAmI = () =>
  runGraphQLQuery(
    'query { myProfile { username } }',
    (data) => (data.myProfile as { username: string }).username,
  );
const speak = (parser = () => 'done') =>
  runGraphQLRequest(
    'mutation ($languages: [String!]) { updateUserPreferredLanguages(languagesCodes: $languages) { success } }',
    parser,
    { languages: ['en'] },
  );
const seen = (name: string) => controls.requests.of(name).length;
const settled = (request: Promise<unknown>) =>
  Promise.race([request.then(() => true), new Promise((resolve) => setTimeout(() => resolve(false), 300))]);

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  network.publish('online');
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
});

test('retries a query until the back end responds, but sends a mutation only once', async () => {
  const [asked, changed] = [seen('myProfile'), seen('updateUserPreferredLanguages')];
  // Gateways return 503 while the back end restarts.
  for (const plan of [{ loseResponse: true }, { status: 503 }]) {
    controls.planResponse('myProfile', plan);
    controls.planResponse('updateUserPreferredLanguages', plan);
    expect(await speak()).toHaveProperty('failure.type', 'unknown');
  }
  expect(await whoAmI()).toEqual({ value: 'ann' });
  expect([seen('myProfile') - asked, seen('updateUserPreferredLanguages') - changed]).toEqual([3, 2]);
});

test('returns a refusal with its error code, without a retry', async () => {
  controls.planResponse('myProfile', { refuse: 'PermissionDenied' });
  const asked = seen('myProfile');
  const answer = await whoAmI();
  expect('failure' in answer && extractGraphQLErrorCode(answer.failure)).toBe('PermissionDenied');
  expect(seen('myProfile') - asked).toBe(1);
});

const unreadable = () => {
  throw new Error('missing field');
};

const failBelow = () => {
  throw new GraphQLError('no success', { path: ['updateUserPreferredLanguages', 'success'] });
};

test.each([
  ['a refusal', { refuse: 'Internal' }, undefined, false],
  ['an incomplete response', { change: failBelow }, undefined, true],
  ['a gateway timeout', { refuse: 'DeadlineExceeded' }, undefined, true],
  ['a lost response', { loseResponse: true }, undefined, true],
  ['a response that is not GraphQL', { status: 502 }, undefined, true],
  ['an unreadable response', {}, unreadable, true],
] as const)('after %s, isOutcomeUnknown returns $3', async (_, plan, parser, mayBeDone) => {
  controls.planResponse('updateUserPreferredLanguages', plan);
  const answer = await speak(parser);
  expect('failure' in answer && isOutcomeUnknown(answer.failure)).toBe(mayBeDone);
});

test('a mutation waits until the device is online', async () => {
  network.publish('offline');
  const change = speak();
  expect(await settled(change)).toBe(false);
  network.publish('online');
  expect(await change).toEqual({ value: 'done' });
});

test('parallel requests with an expired token share one token refresh', async () => {
  await locate(AuthTokenStore).saveAuthTokens(
    controls.signIn('ann', { accessTokenTtlSeconds: -1, refreshTokenTtlSeconds: 60 }),
  );
  const refreshed = seen('refreshTokens');
  const answers = await Promise.all(Array.from({ length: 10 }, whoAmI));
  expect(new Set(answers.map((answer) => 'value' in answer && answer.value))).toEqual(new Set(['ann']));
  expect(seen('refreshTokens') - refreshed).toBe(1);
});

test('refreshes tokens once, not for every request, if the clock of the device is ahead', async () => {
  // For this device, every new token has already expired.
  controls.skipTime(-3700);
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const refreshed = seen('refreshTokens');
  expect([await whoAmI(), await whoAmI(), await speak()]).toEqual([
    { value: 'ann' },
    { value: 'ann' },
    { value: 'done' },
  ]);
  expect(seen('refreshTokens') - refreshed).toBe(1);
  // Once the new token has really expired, the back end refuses it.
  controls.skipTime(3700);
  expect(await whoAmI()).toEqual({ value: 'ann' });
  expect(seen('refreshTokens') - refreshed).toBe(2);
});

test('keeps the stored tokens if the refresh response contains none', async () => {
  const expired = controls.signIn('ann', { accessTokenTtlSeconds: -1, refreshTokenTtlSeconds: 60 });
  await locate(AuthTokenStore).saveAuthTokens(expired);
  controls.planResponse('refreshTokens', {
    change: (data) => (data.refreshTokens = { authInfo: null }),
    times: 2,
  });
  expect(await whoAmI()).toHaveProperty('failure.type', 'unauthenticated');
  expect(locate(AuthTokenStore).tokens).toEqual(expired);
});

test('a tab whose token refresh is refused uses the new tokens of another tab', async () => {
  await locate(AuthTokenStore).saveAuthTokens(
    controls.signIn('ann', { accessTokenTtlSeconds: -1, refreshTokenTtlSeconds: 60 }),
  );
  const refusal = controls.planResponse('refreshTokens', { hold: true, refuse: 'Unauthenticated' });
  const answer = whoAmI();
  await refusal.arrived;
  refusal.release();
  await delay(200);
  const { accessToken, refreshToken } = controls.signIn('ann');
  localStorage.setItem('GQL_REFRESH_TOKEN', refreshToken);
  localStorage.setItem('GQL_ACCESS_TOKEN', accessToken);
  expect(await answer).toEqual({ value: 'ann' });
});

test('a token refresh that a sign-out interrupted does not block the next user', async () => {
  const expiredTokens = (name: string) =>
    controls.signIn(name, { accessTokenTtlSeconds: -1, refreshTokenTtlSeconds: 60 });
  await locate(AuthTokenStore).saveAuthTokens(expiredTokens('ann'));
  const { arrived } = controls.planResponse('refreshTokens', { hold: true });
  void whoAmI();
  await arrived;
  forgetSession();
  await locate(AuthTokenStore).saveAuthTokens(expiredTokens('ben'));
  expect(await whoAmI()).toEqual({ value: 'ben' });
});

test('if the back end ended the session, onSessionOver is called once and open requests never settle', async () => {
  const refused = vi.fn(() => {
    void locate(AuthTokenStore).saveAuthTokens({ accessToken: '', refreshToken: '' });
    forgetSession();
  });
  locate(AuthTokenStore).onSessionOver = refused;
  controls.endSessions('ann');
  const answers = Promise.race([whoAmI(), whoAmI(), speak()]);
  await vi.waitFor(() => expect(refused).toHaveBeenCalled());
  expect(await settled(answers)).toBe(false);
  expect(refused).toHaveBeenCalledTimes(1);
});

test.each([
  [30, { value: 'done' }],
  [30 + 1 / 1024 / 1024, { failure: { type: 'fileSizeTooBig' } }],
])('with a limit of 30 MiB, uploading %s MiB returns %j', async (mebibytes, expected) => {
  const type = 'image/png';
  const file = { name: 'a.png', type, source: new Blob(['x'], { type }), size: mebibytes * 1024 * 1024 };
  const answer = await runGraphQLRequest(
    'mutation($image: UserProfileImageInput!) { updateProfileImage(image: $image) }',
    () => 'done',
    { image: { profileImage: new Upload(file, 30) } },
  );
  expect(answer).toMatchObject(expected);
});
