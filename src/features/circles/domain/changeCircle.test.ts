// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { changeCircle } from './changeCircle';
import { CircleStore } from './CircleStore';
import { loadCircle } from './loadCircles';

test('whoever switches one option sends all that the circle says, and takes back nothing that is newer', async () => {
  const { controls } = backend;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const circle = controls.circle('street food');
  await loadCircle(circle.id);
  const { options } = locate(CircleStore).get(circle.id)!;
  Object.assign(circle, { name: 'Street Food', description: 'newer', rulesText: '' });
  expect(await changeCircle(circle.id, { options: { Comments: false } })).toHaveProperty('value');
  const wanted = options.map((option) => (option.name === 'Comments' ? { ...option, value: false } : option));
  expect(controls.requests.of('updateCircle')[0]?.variables).toEqual({
    circleId: circle.id,
    circleInput: {
      ...{ name: 'Street Food', description: 'newer', kind: 'DIRECTOR', visibility: 'OPENED' },
      options: wanted,
    },
  });
  expect([[...circle.switchedOff], circle.description]).toEqual([['Comments'], 'newer']);
});
