// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { openPage } from '../../../core/navigation/navigation';
import { locate } from '../../../dependency_injection/locator';
import { requestCodeForUsernameLogin } from './logInWithUsername';
import { UsernameSignInStore } from './UsernameSignInStore';

vi.mock('../../../core/navigation/navigation', () => ({ openPage: vi.fn() }));
vi.mock('../../../core/environment/environmentFile', () => ({ readEnvironmentFile: async () => '' }));
const { controls, url } = backend;

test('a late response to a code request for another username is ignored', async () => {
  const script = await (await fetch(`${url}/recaptcha/api.js`)).text();
  vi.mocked(openPage).mockResolvedValue({ token: /[\da-f-]{36}/.exec(script)![0] });
  const details = locate(UsernameSignInStore);
  const heldRequest = controls.planResponse('signInWithUsername', { hold: true });
  details.change({ username: 'ben' });
  const lateRequest = requestCodeForUsernameLogin();
  await heldRequest.arrived;
  details.change({ username: 'ann' });
  expect(await requestCodeForUsernameLogin()).toEqual({ value: undefined });
  const { sessionInfo } = details.value;
  heldRequest.release();
  expect(await lateRequest).toHaveProperty('failure.type', 'canceled');
  expect(details.value).toMatchObject({ username: 'ann', sessionInfo });
});
