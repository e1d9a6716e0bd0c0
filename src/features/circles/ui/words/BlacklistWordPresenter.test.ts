// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test } from 'vitest';
import { network } from '../../../../core/device/network';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { BlacklistWordPresenter } from './BlacklistWordPresenter';

test('a word whose blacklisting was cancelled without a network stays allowed', async () => {
  const { controls } = backend;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  network.publish('offline');
  const presenter = new BlacklistWordPresenter(controls.circle('street food').id, '', () => {});
  presenter.write('ketchup');
  const submitted = presenter.submit();
  presenter.cancel();
  presenter.close();
  network.publish('online');
  await submitted;
  expect(controls.requests.of('addCustomBLWords')).toHaveLength(0);
});
