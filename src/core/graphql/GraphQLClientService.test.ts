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
const loadUsername = () =>
  runGraphQLQuery(
    'query { myProfile { username } }',
    (data) => (data.myProfile as { username: string }).username,
  );
const saveLanguage = (parser = () => 'done') =>
  runGraphQLRequest(
    'mutation ($languages: [String!]) { updateUserPreferredLanguages(languagesCodes: $languages) { success } }',
    parser,
    { languages: ['en'] },
  );
const countRequests = (name: string) => controls.requests.of(name).length;
const hasSettled = (request: Promise<unknown>) =>
  Promise.race([request.then(() => true), new Promise((resolve) => setTimeout(() => resolve(false), 300))]);

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  network.publish('online');
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
});

test('retries a query until the back end responds, but sends a mutation only once', async () => {
  const [queriesBefore, mutationsBefore] = [
    countRequests('myProfile'),
    countRequests('updateUserPreferredLanguages'),
  ];
  // Gateways return 503 while the back end restarts.
  for (const plan of [{ loseResponse: true }, { status: 503 }]) {
    controls.planResponse('myProfile', plan);
    controls.planResponse('updateUserPreferredLanguages', plan);
    expect(await saveLanguage()).toHaveProperty('failure.type', 'unknown');
  }
  expect(await loadUsername()).toEqual({ value: 'ann' });
  expect([
    countRequests('myProfile') - queriesBefore,
    countRequests('updateUserPreferredLanguages') - mutationsBefore,
  ]).toEqual([3, 2]);
});

test('returns a refusal with its error code, without a retry', async () => {
  controls.planResponse('myProfile', { refuse: 'PermissionDenied' });
  const queriesBefore = countRequests('myProfile');
  const result = await loadUsername();
  expect('failure' in result && extractGraphQLErrorCode(result.failure)).toBe('PermissionDenied');
  expect(countRequests('myProfile') - queriesBefore).toBe(1);
});

const failToParse = () => {
  throw new Error('missing field');
};

const failBelowRootField = () => {
  throw new GraphQLError('no success', { path: ['updateUserPreferredLanguages', 'success'] });
};

test.each([
  ['a refusal', { refuse: 'Internal' }, undefined, false],
  ['an incomplete response', { change: failBelowRootField }, undefined, true],
  ['a gateway timeout', { refuse: 'DeadlineExceeded' }, undefined, true],
  ['a lost response', { loseResponse: true }, undefined, true],
  ['a response that is not GraphQL', { status: 502 }, undefined, true],
  ['an unreadable response', {}, failToParse, true],
] as const)('after %s, isOutcomeUnknown returns $3', async (_, plan, parser, isUnknown) => {
  controls.planResponse('updateUserPreferredLanguages', plan);
  const result = await saveLanguage(parser);
  expect('failure' in result && isOutcomeUnknown(result.failure)).toBe(isUnknown);
});

test('a mutation waits until the device is online', async () => {
  network.publish('offline');
  const change = saveLanguage();
  expect(await hasSettled(change)).toBe(false);
  network.publish('online');
  expect(await change).toEqual({ value: 'done' });
});

test('parallel requests with an expired token share one token refresh', async () => {
  await locate(AuthTokenStore).saveAuthTokens(
    controls.signIn('ann', { accessTokenTtlSeconds: -1, refreshTokenTtlSeconds: 60 }),
  );
  const refreshesBefore = countRequests('refreshTokens');
  const results = await Promise.all(Array.from({ length: 10 }, loadUsername));
  expect(new Set(results.map((result) => 'value' in result && result.value))).toEqual(new Set(['ann']));
  expect(countRequests('refreshTokens') - refreshesBefore).toBe(1);
});

test('refreshes tokens once, not for every request, if the clock of the device is ahead', async () => {
  // For this device, every new token has already expired.
  controls.skipTime(-3700);
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const refreshesBefore = countRequests('refreshTokens');
  expect([await loadUsername(), await loadUsername(), await saveLanguage()]).toEqual([
    { value: 'ann' },
    { value: 'ann' },
    { value: 'done' },
  ]);
  expect(countRequests('refreshTokens') - refreshesBefore).toBe(1);
  // Once the new token has really expired, the back end refuses it.
  controls.skipTime(3700);
  expect(await loadUsername()).toEqual({ value: 'ann' });
  expect(countRequests('refreshTokens') - refreshesBefore).toBe(2);
});

test('keeps the stored tokens if the refresh response contains none', async () => {
  const expired = controls.signIn('ann', { accessTokenTtlSeconds: -1, refreshTokenTtlSeconds: 60 });
  await locate(AuthTokenStore).saveAuthTokens(expired);
  controls.planResponse('refreshTokens', {
    change: (data) => (data.refreshTokens = { authInfo: null }),
    times: 2,
  });
  expect(await loadUsername()).toHaveProperty('failure.type', 'unauthenticated');
  expect(locate(AuthTokenStore).tokens).toEqual(expired);
});

test('a tab whose token refresh is refused uses the new tokens of another tab', async () => {
  await locate(AuthTokenStore).saveAuthTokens(
    controls.signIn('ann', { accessTokenTtlSeconds: -1, refreshTokenTtlSeconds: 60 }),
  );
  const refusedRequest = controls.planResponse('refreshTokens', { hold: true, refuse: 'Unauthenticated' });
  const result = loadUsername();
  await refusedRequest.arrived;
  refusedRequest.release();
  await delay(200);
  const { accessToken, refreshToken } = controls.signIn('ann');
  localStorage.setItem('GQL_REFRESH_TOKEN', refreshToken);
  localStorage.setItem('GQL_ACCESS_TOKEN', accessToken);
  expect(await result).toEqual({ value: 'ann' });
});

test('a token refresh that a sign-out interrupted does not block the next user', async () => {
  const expiredTokens = (name: string) =>
    controls.signIn(name, { accessTokenTtlSeconds: -1, refreshTokenTtlSeconds: 60 });
  await locate(AuthTokenStore).saveAuthTokens(expiredTokens('ann'));
  const { arrived } = controls.planResponse('refreshTokens', { hold: true });
  void loadUsername();
  await arrived;
  forgetSession();
  await locate(AuthTokenStore).saveAuthTokens(expiredTokens('ben'));
  expect(await loadUsername()).toEqual({ value: 'ben' });
});

test('if the back end ended the session, onSessionOver is called once and open requests never settle', async () => {
  const onSessionOver = vi.fn(() => {
    void locate(AuthTokenStore).saveAuthTokens({ accessToken: '', refreshToken: '' });
    forgetSession();
  });
  locate(AuthTokenStore).onSessionOver = onSessionOver;
  controls.endSessions('ann');
  const firstResult = Promise.race([loadUsername(), loadUsername(), saveLanguage()]);
  await vi.waitFor(() => expect(onSessionOver).toHaveBeenCalled());
  expect(await hasSettled(firstResult)).toBe(false);
  expect(onSessionOver).toHaveBeenCalledTimes(1);
});

test.each([
  [30, { value: 'done' }],
  [30 + 1 / 1024 / 1024, { failure: { type: 'fileSizeTooBig' } }],
])('with a limit of 30 MiB, uploading %s MiB returns %j', async (mebibytes, expected) => {
  const type = 'image/png';
  const file = { name: 'a.png', type, source: new Blob(['x'], { type }), size: mebibytes * 1024 * 1024 };
  const result = await runGraphQLRequest(
    'mutation($image: UserProfileImageInput!) { updateProfileImage(image: $image) }',
    () => 'done',
    { image: { profileImage: new Upload(file, 30) } },
  );
  expect(result).toMatchObject(expected);
});
