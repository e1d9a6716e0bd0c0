import { backend } from '../../../../../tools/testBackend';
import { expect, test } from 'vitest';
import { personId } from '../../../../../backend/src/sample/people.ts';
import { network } from '../../../../core/device/network';
import { delay } from '../../../../core/delay';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { loadUser } from '../../domain/loadUser';
import { PersonActionsPresenter } from './PersonActionsPresenter';

const { controls, data } = backend;

test('several taps while offline send only one glitter bomb after reconnecting', async () => {
  const [ann, ben] = [personId('ann'), personId('ben')];
  data.follows.set(ann, ben, true);
  data.follows.set(ben, ann, true);
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await loadUser(ben);
  const presenter = new PersonActionsPresenter(ben, 'circle');
  const sentGlitterBombs = () => controls.requests.of('userGlitterBomb').length;
  network.publish('offline');
  for (let tap = 0; tap < 3; tap++) void presenter.tapMainButton();
  network.publish('online');
  await expect.poll(sentGlitterBombs).toBe(1);
  await delay(100);
  expect(sentGlitterBombs()).toBe(1);
  // Another one can be sent right afterwards.
  void presenter.tapMainButton();
  await expect.poll(sentGlitterBombs).toBe(2);
});
