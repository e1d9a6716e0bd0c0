// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test } from 'vitest';
import { addPod } from '../../../../backend/src/features/pods/pods.ts';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { launchPod } from './launchPod';
import { parsePod } from './pod';

const { controls, data } = backend;

async function launch(url: string) {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const { id, name } = addPod(data, { name: 'a pod' });
  const requestsBefore = controls.requests.of('generateUserScopedAppToken').length;
  const result = await launchPod(parsePod({ id, name, url }), 'c1');
  const tokenRequests = controls.requests.of('generateUserScopedAppToken').length - requestsBefore;
  return { address: 'value' in result ? result.value : undefined, tokenRequests };
}

test('a pod opens at its own address, with only the token and the circle as parameters', async () => {
  const { address } = await launch('https://pod.example/app?x=1#start');
  expect(address).toMatch(/^https:\/\/pod\.example\/app\?token=Bearer%2520[\w.-]+&circleId=c1#start$/);
});

test.each([
  ['javascript:alert(1)'],
  ['http://pod.example/'],
  ['data:text/html,hello'],
  ['pod.example/app'],
  [''],
])('no token is requested for the address "%s"', async (url) => {
  expect(await launch(url)).toEqual({ address: undefined, tokenRequests: 0 });
});
