// @vitest-environment jsdom
import { backend } from '../../../tools/testBackend';
import { GraphQLError } from 'graphql';
import { beforeEach, expect, test, vi } from 'vitest';
import { forgetSession, locate, resetLocator } from '../../dependency_injection/locator';
import { network } from '../device/network';
import { passed } from '../passed';
import { AuthTokenStore } from '../session/AuthTokenStore';
import { extractGraphQLErrorCode, isAnswerLost } from './GraphQLFailure';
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

test('a query is sent until the back end itself answers, a mutation only once', async () => {
  const [asked, changed] = [seen('myProfile'), seen('updateUserPreferredLanguages')];
  // The second is what a gateway says while the back end starts anew.
  for (const plan of [{ loseAnswer: true }, { status: 503 }]) {
    controls.next('myProfile', plan);
    controls.next('updateUserPreferredLanguages', plan);
    expect(await speak()).toHaveProperty('failure.type', 'unknown');
  }
  expect(await whoAmI()).toEqual({ value: 'ann' });
  expect([seen('myProfile') - asked, seen('updateUserPreferredLanguages') - changed]).toEqual([3, 2]);
});

test('a refusal reaches the caller at once, with its code', async () => {
  controls.next('myProfile', { refuse: 'PermissionDenied' });
  const asked = seen('myProfile');
  const answer = await whoAmI();
  expect('failure' in answer && extractGraphQLErrorCode(answer.failure)).toBe('PermissionDenied');
  expect(seen('myProfile') - asked).toBe(1);
});

const unreadable = () => {
  throw new Error('something is missing');
};

const failBelow = () => {
  throw new GraphQLError('no success', { path: ['updateUserPreferredLanguages', 'success'] });
};

test.each([
  ['a refusal', { refuse: 'Internal' }, undefined, false],
  ['an answer with a gap', { change: failBelow }, undefined, true],
  ['a gateway that waited too long', { refuse: 'DeadlineExceeded' }, undefined, true],
  ['a lost answer', { loseAnswer: true }, undefined, true],
  ['an answer without GraphQL', { status: 502 }, undefined, true],
  ['an unreadable answer', {}, unreadable, true],
] as const)('%s leaves open whether a mutation was done: $3', async (_, plan, parser, mayBeDone) => {
  controls.next('updateUserPreferredLanguages', plan);
  const answer = await speak(parser);
  expect('failure' in answer && isAnswerLost(answer.failure)).toBe(mayBeDone);
});

test('a mutation waits for a network', async () => {
  network.publish('offline');
  const change = speak();
  expect(await settled(change)).toBe(false);
  network.publish('online');
  expect(await change).toEqual({ value: 'done' });
});

test('one refresh serves everybody whose token has expired', async () => {
  await locate(AuthTokenStore).saveAuthTokens(
    controls.signIn('ann', { accessTokenTtlSeconds: -1, refreshTokenTtlSeconds: 60 }),
  );
  const refreshed = seen('refreshTokens');
  const answers = await Promise.all(Array.from({ length: 10 }, whoAmI));
  expect(new Set(answers.map((answer) => 'value' in answer && answer.value))).toEqual(new Set(['ann']));
  expect(seen('refreshTokens') - refreshed).toBe(1);
});

test('on a clock that is ahead, tokens are renewed once and not for every request', async () => {
  // To this device all that the back end gives out is over already.
  controls.skipTime(-3700);
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const refreshed = seen('refreshTokens');
  expect([await whoAmI(), await whoAmI(), await speak()]).toEqual([
    { value: 'ann' },
    { value: 'ann' },
    { value: 'done' },
  ]);
  expect(seen('refreshTokens') - refreshed).toBe(1);
  // Once the time of the new token is really over, the back end says so.
  controls.skipTime(3700);
  expect(await whoAmI()).toEqual({ value: 'ann' });
  expect(seen('refreshTokens') - refreshed).toBe(2);
});

test('a refresh without tokens in its answer keeps the stored ones', async () => {
  const expired = controls.signIn('ann', { accessTokenTtlSeconds: -1, refreshTokenTtlSeconds: 60 });
  await locate(AuthTokenStore).saveAuthTokens(expired);
  controls.next('refreshTokens', { change: (data) => (data.refreshTokens = { authInfo: null }), times: 2 });
  expect(await whoAmI()).toHaveProperty('failure.type', 'unauthenticated');
  expect(locate(AuthTokenStore).tokens).toEqual(expired);
});

test('a tab whose refresh is refused goes on with what another one got', async () => {
  await locate(AuthTokenStore).saveAuthTokens(
    controls.signIn('ann', { accessTokenTtlSeconds: -1, refreshTokenTtlSeconds: 60 }),
  );
  const refusal = controls.next('refreshTokens', { hold: true, refuse: 'Unauthenticated' });
  const answer = whoAmI();
  await refusal.arrived;
  refusal.release();
  await passed(200);
  const { accessToken, refreshToken } = controls.signIn('ann');
  localStorage.setItem('GQL_REFRESH_TOKEN', refreshToken);
  localStorage.setItem('GQL_ACCESS_TOKEN', accessToken);
  expect(await answer).toEqual({ value: 'ann' });
});

test('a refresh that a sign-out cut short does not hold up the next person', async () => {
  const expiredTokens = (name: string) =>
    controls.signIn(name, { accessTokenTtlSeconds: -1, refreshTokenTtlSeconds: 60 });
  await locate(AuthTokenStore).saveAuthTokens(expiredTokens('ann'));
  const { arrived } = controls.next('refreshTokens', { hold: true });
  void whoAmI();
  await arrived;
  forgetSession();
  await locate(AuthTokenStore).saveAuthTokens(expiredTokens('ben'));
  expect(await whoAmI()).toEqual({ value: 'ben' });
});

test('a session that the back end ended is over once, and its requests are never answered', async () => {
  const refused = vi.fn(() => {
    void locate(AuthTokenStore).saveAuthTokens({ accessToken: '', refreshToken: '' });
    forgetSession();
  });
  locate(AuthTokenStore).onRefused = refused;
  controls.endSessions('ann');
  const answers = Promise.race([whoAmI(), whoAmI(), speak()]);
  await vi.waitFor(() => expect(refused).toHaveBeenCalled());
  expect(await settled(answers)).toBe(false);
  expect(refused).toHaveBeenCalledTimes(1);
});

test.each([
  [30, { value: 'done' }],
  [30 + 1 / 1024 / 1024, { failure: { type: 'fileSizeTooBig' } }],
])('an upload of %s MiB', async (mebibytes, expected) => {
  const type = 'image/png';
  const file = { name: 'a.png', type, source: new Blob(['x'], { type }), size: mebibytes * 1024 * 1024 };
  const answer = await runGraphQLRequest(
    'mutation($image: UserProfileImageInput!) { updateProfileImage(image: $image) }',
    () => 'done',
    { image: { profileImage: new Upload(file, 30) } },
  );
  expect(answer).toMatchObject(expected);
});
