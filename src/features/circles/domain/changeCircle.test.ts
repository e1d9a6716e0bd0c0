// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test } from 'vitest';
import { delay } from '../../../core/delay';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { changeCircle } from './changeCircle';
import { CircleStore } from './CircleStore';
import { loadCircle } from './loadCircles';

const { controls } = backend;
const circle = controls.circle('street food');

beforeEach(async () => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
});

test('changing one option also sends all other values, in their latest version', async () => {
  await loadCircle(circle.id);
  const { options } = locate(CircleStore).get(circle.id)!;
  Object.assign(circle, { name: 'Street Food', description: 'newer', rulesText: '' });
  expect(await changeCircle(circle.id, { options: { Comments: false } })).toHaveProperty('value');
  const expectedOptions = options.map((option) =>
    option.name === 'Comments' ? { ...option, value: false } : option,
  );
  expect(controls.requests.of('updateCircle')[0]?.variables).toEqual({
    circleId: circle.id,
    circleInput: {
      ...{ name: 'Street Food', description: 'newer', kind: 'DIRECTOR', visibility: 'OPENED' },
      options: expectedOptions,
    },
  });
  expect([[...circle.disabledOptions], circle.description]).toEqual([['Comments'], 'newer']);
});

test('a change made while another one is in flight doesn’t overwrite it', async () => {
  circle.rulesText = 'be kind';
  const heldRequest = controls.planResponse('updateCircle', { hold: true });
  const first = changeCircle(circle.id, { description: 'all about fries' });
  await heldRequest.arrived;
  const second = changeCircle(circle.id, { rulesText: 'no ketchup' });
  // Long enough for the second change to arrive first, if it didn't wait.
  await delay(100);
  heldRequest.release();
  for (const result of await Promise.all([first, second])) expect(result).toHaveProperty('value');
  expect(circle).toMatchObject({ description: 'all about fries', rulesText: 'no ketchup' });
});
