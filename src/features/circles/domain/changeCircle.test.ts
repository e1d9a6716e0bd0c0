// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { EngineConnection } from '../../../core/graphql/EngineConnection';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { changeCircle } from './changeCircle';
import { CircleStore } from './CircleStore';
import { loadCircle } from './loadCircles';

test('whoever switches one option sends all of them: a back end may take the list as the circle’s own', async () => {
  const { controls } = backend;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const circle = controls.circle('street food');
  await loadCircle(circle.id);
  const { options } = locate(CircleStore).get(circle.id)!;
  const ask = vi.spyOn(EngineConnection.prototype, 'ask');
  expect(await changeCircle(circle.id, { options: { Comments: false } })).toHaveProperty('value');
  const wanted = options.map((option) => (option.name === 'Comments' ? { ...option, value: false } : option));
  expect(ask.mock.calls[0]![0].variables).toEqual({
    circleId: circle.id,
    circleInput: { options: wanted },
  });
  expect([...circle.switchedOff]).toEqual(['Comments']);
});
