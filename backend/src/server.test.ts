/*
 * Tests the back end over HTTP: authentication and query errors, planned failures, compression,
 * static files and CORS. Each test starts its own back end and, where needed, uses its `controls`
 * to sign people in, plan responses or inspect state directly. Only the static file test writes to
 * disk, and its folder is removed after the test.
 */
import { mkdtemp, mkdir, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test } from 'vitest';
import { sendRequest, errorCodeOf } from './testing/sendRequest.ts';
import { backendStarter } from './testing/backendStarter.ts';

const start = backendStarter();
const folders: string[] = [];
// `splice(0)` empties the list while returning its folders, so a later test doesn't try to remove
// them again, which would fail.
afterEach(() => Promise.all(folders.splice(0).map((folder) => rm(folder, { recursive: true }))));

test('refuses invalid tokens, documents and variables', async () => {
  const backend = await start();
  const profileQuery = '{ myProfile { username } }';
  const { accessToken } = backend.controls.signIn('ann');
  // Shows that the query works with a good token, so the refusals below are due to the tokens.
  expect(await sendRequest(backend, profileQuery, {}, accessToken)).toEqual({
    data: { myProfile: { username: 'ann' } },
  });
  // The access token expires at once, while the refresh token is still valid for 9 seconds. The
  // latter must be refused because it is the wrong kind of token, not because of its age.
  const shortLived = backend.controls.signIn('ann', { accessTokenTtlSeconds: 0, refreshTokenTtlSeconds: 9 });
  for (const invalidToken of ['', 'x', shortLived.accessToken, shortLived.refreshToken])
    expect(errorCodeOf(await sendRequest(backend, profileQuery, {}, invalidToken))).toBe('Unauthenticated');
  expect(errorCodeOf(await sendRequest(backend, '{ nonsense }', {}, accessToken))).toBe('InvalidArgument');
  const wrongType = await sendRequest(
    backend,
    'query ($id: ID!) { user(id: $id) { id } }',
    { id: {} },
    accessToken,
  );
  expect(errorCodeOf(wrongType)).toBe('InvalidArgument');
});

test('refuses variables of types that only this back end has ("Local…")', async () => {
  const backend = await start();
  const { accessToken } = backend.controls.signIn('ann');
  // The variable is declared with the local type name. The error has to tell the caller to write
  // that input out in the query instead.
  const query =
    'mutation ($info: LocalUpdateProfileInfoInput!) { updateProfileInfo(profile: { info: $info }) { success } }';
  const response = await sendRequest(backend, query, { info: { bio: 'hello' } }, accessToken);
  expect(response.errors?.[0]?.message).toContain('Write LocalUpdateProfileInfoInput out');
});

test('responds to the next requests of an operation as planned, and records them', async () => {
  const backend = await start();
  const { controls } = backend;
  const token = controls.signIn('ann').accessToken;
  const setLanguage = (code: string) =>
    sendRequest(
      backend,
      `mutation { updateUserPreferredLanguages(languagesCodes: ["${code}"]) { success } }`,
      {},
      token,
    );
  const getLanguage = () => controls.person('ann').languages[0];

  // Plans for one operation are used up in the order they were made: "de" meets the first, "fr"
  // the second, both "pt" requests the third, and "ka" the fourth.
  controls.planResponse('updateUserPreferredLanguages', { refuse: 'FailedPrecondition' });
  controls.planResponse('updateUserPreferredLanguages', { loseResponse: true });
  controls.planResponse('updateUserPreferredLanguages', { status: 503, times: 2 });
  controls.planResponse('updateUserPreferredLanguages', {
    change: (data) => delete data.updateUserPreferredLanguages,
  });
  // Array elements are evaluated in order, so the language is read after the response has arrived.
  // A refused mutation leaves it at "en".
  expect([errorCodeOf(await setLanguage('de')), getLanguage()]).toEqual(['FailedPrecondition', 'en']);
  await expect(setLanguage('fr')).rejects.toThrow('terminated');
  // The change was made although the caller saw an error. This is the case in which a client can't
  // tell whether its request took effect.
  expect(getLanguage()).toBe('fr');
  await expect(setLanguage('pt')).rejects.toThrow('status 503');
  await expect(setLanguage('pt')).rejects.toThrow('status 503');
  // Unlike a lost response, a planned status keeps the mutation from running.
  expect(getLanguage()).toBe('fr');
  // `change` edits only the response; the language does become "ka", as the check during the held
  // request shows.
  expect(await setLanguage('ka')).toEqual({ data: {} });

  const heldRequest = controls.planResponse('updateUserPreferredLanguages', { hold: true });
  // Not awaited yet, because it can't finish before `release`. Awaiting it here would block the
  // test.
  const request = setLanguage('ja');
  await heldRequest.arrived;
  expect(getLanguage()).toBe('ka');
  heldRequest.release();
  expect([errorCodeOf(await request), getLanguage()]).toEqual([undefined, 'ja']);
  // de, fr, pt twice, ka and ja: refused and failed requests are recorded too.
  expect(controls.requests.of('updateUserPreferredLanguages')).toHaveLength(6);
});

test('compresses long responses', async () => {
  const backend = await start();
  // The 99 aliases make a response of about 2,700 characters, well above the limit checked below.
  const query = `{ ${Array.from({ length: 99 }, (_, i) => `name${i}: myProfile { username }`).join()} }`;
  const compressed = await fetch(`${backend.url}/query`, {
    method: 'POST',
    headers: { authorization: `Bearer ${backend.controls.signIn('ann').accessToken}` },
    body: JSON.stringify({ query }),
  });
  // `fetch` unpacks the body itself, but the header still gives the size that was sent.
  expect(Number(compressed.headers.get('content-length'))).toBeLessThan(1000);
  expect(await compressed.json()).toMatchObject({ data: { name98: { username: 'ann' } } });
});

test('serves the app: compressed files, immutable if their name has a hash, and index.html for every page', async () => {
  const root = await mkdtemp(join(tmpdir(), 'ombrel-'));
  folders.push(root);
  const webRoot = join(root, 'web');
  const script = `app-${'0a'.repeat(16)}.js`;
  const code = 'console.log("hello");'.repeat(500);
  await mkdir(webRoot);
  // Lies beside the web root, not in it, for the last check of this test.
  await writeFile(join(root, 'secret.txt'), 'secret');
  await writeFile(join(webRoot, 'index.html'), '<p>Ombrel</p>');
  await writeFile(join(webRoot, script), code);
  const { url } = await start({ webRoot });
  const fetchFile = async (path: string, headers = {}) => {
    const response = await fetch(url + path, { headers });
    return {
      status: response.status,
      text: await response.text(),
      header: (name: string) => response.headers.get(name),
    };
  };

  for (const encoding of ['br', 'gzip']) {
    const { text, header } = await fetchFile(`/${script}`, { 'accept-encoding': encoding });
    expect([text, header('content-encoding')]).toEqual([code, encoding]);
    expect([Number(header('content-length')) < 200, header('cache-control')]).toEqual([
      true,
      expect.stringContaining('immutable'),
    ]);
  }
  // Range ends are inclusive, so 8-10 yields the three characters "log". The code has 10,500
  // bytes, the last at offset 10,499, so a range starting at 10,500 can't be satisfied.
  for (const [range, status, part] of [
    ['bytes=8-10', 206, 'log'],
    [`bytes=${code.length - 3}-`, 206, '");'],
    [`bytes=${code.length}-`, 416, ''],
  ] as const) {
    expect(await fetchFile(`/${script}`, { range, 'accept-encoding': '' })).toMatchObject({
      status,
      text: part,
    });
  }
  // A dot in a user name must not make the path count as a file, and a malformed percent sequence
  // must not cause an error.
  for (const page of ['/', '/home/circle/9', '/u/mateo.r', '/%E0%A4%A']) {
    const { text, header } = await fetchFile(page, { accept: 'text/html' });
    expect([text, header('cache-control')]).toEqual(['<p>Ombrel</p>', 'no-cache']);
  }
  // With a plain slash, `fetch` would resolve the dots before sending. The encoded one reaches the
  // server as written.
  for (const path of ['/gone.js', '/..%2fsecret.txt'])
    expect((await fetchFile(path)).status).toBeGreaterThanOrEqual(400);
});

test('CORS allows any request header, but no access to the sign-in codes on /people', async () => {
  const { url } = await start();
  const headers = {
    origin: 'http://localhost:8081',
    'access-control-request-headers': 'authorization,x-mine',
  };
  const response = await fetch(`${url}/query`, { method: 'OPTIONS', headers });
  expect(response.headers.get('access-control-allow-headers')).toBe('authorization,x-mine');
  const getAllowedOrigin = async (path: string) =>
    (await fetch(url + path)).headers.get('access-control-allow-origin');
  // Without this header, a browser doesn't let pages from other origins read the response.
  expect([await getAllowedOrigin('/remote-config'), await getAllowedOrigin('/people')]).toEqual(['*', null]);
});
