/*
 * Tests uploads from the multipart request to the served file. `upload` builds the form that a
 * GraphQL client would send, and the tests use it to replace a profile picture. One test follows a
 * picture through storing, serving and reading the profile, the other covers the refusals.
 */
import { expect, test } from 'vitest';
import { sendRequest, errorCodeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { maxUploadBytes, readUpload } from './files.ts';

const start = backendStarter();
const query = 'mutation ($image: UserProfileImageInput!) { updateProfileImage(image: $image) }';

/**
 * The file's variable is null in `operations`, and `map` tells the server which path to fill with
 * the form part named "0". Tests can pass another path to point the file elsewhere.
 */
function upload(file: File, path = 'variables.image.profileImage') {
  const form = new FormData();
  form.append('operations', JSON.stringify({ query, variables: { image: { profileImage: null } } }));
  form.append('map', JSON.stringify({ 0: [path] }));
  form.append('0', file);
  return form;
}

test('keeps an uploaded profile picture and serves it back', async () => {
  const backend = await start();
  const token = backend.controls.signIn('ann').accessToken;
  const picture = new File([new Uint8Array([137, 80, 78, 71])], 'me.png', { type: 'image/png' });
  const { data } = await sendRequest(backend, upload(picture), {}, token);
  const response = await fetch(data!.updateProfileImage as string);
  // The four bytes sent must come back with the same content type.
  expect([response.headers.get('content-type'), (await response.bytes()).length]).toEqual(['image/png', 4]);
  const { data: after } = await sendRequest(backend, '{ myProfile { profileImage } }', {}, token);
  expect(after).toEqual({ myProfile: { profileImage: data!.updateProfileImage } });
});

test('refuses a file that is no picture, is too large, or belongs to no variable', async () => {
  const backend = await start();
  const token = backend.controls.signIn('ann').accessToken;
  const image = (size: number, type = 'image/png') => new File([new Uint8Array(size)], 'me', { type });
  const getErrorCode = async (form: FormData, by = token) =>
    errorCodeOf(await sendRequest(backend, form, {}, by));
  // Calls `readUpload` directly with one byte more than allowed.
  await expect(readUpload(image(maxUploadBytes + 1), ['image'])).rejects.toThrow('too large');
  expect(await getErrorCode(upload(image(1, 'text/html')))).toBe('InvalidArgument');
  // The path leads through `__proto__` instead of a declared variable, so nothing may be written
  // there.
  expect(await getErrorCode(upload(image(1), 'variables.image.__proto__.x'))).toBe('InvalidArgument');
  expect(await getErrorCode(upload(image(1)), '')).toBe('Unauthenticated');
});
