import { expect, test, vi } from 'vitest';
import { readDeviceContactsIfGranted } from './contacts';
import { requestRuntimePermission } from './permissions';

const sample = { fullName: 'Cleo Marchetti', phones: ['+1 202 555 0103'] };

test.each([
  { backend: 'the local back end', answer: Response.json([sample]), names: ['Cleo Marchetti'] },
  { backend: 'a back end without samples', answer: Response.json({}, { status: 404 }), names: [] },
  {
    backend: 'a web site that returns the app for every address',
    answer: new Response('<html>', { headers: { 'content-type': 'text/html' } }),
    names: [],
  },
])('with $backend, the contacts in a browser are $names', async ({ answer, names }) => {
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(answer);
  await requestRuntimePermission('contacts');
  expect((await readDeviceContactsIfGranted()).map(({ fullName }) => fullName)).toEqual(names);
});
