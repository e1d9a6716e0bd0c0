import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { linkedAccountsOf } from '../../../../../backend/src/data/linkedAccounts.ts';
import { network } from '../../../../core/device/network';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { RobloxSheetPresenter } from './RobloxSheetPresenter';

const { controls, data } = backend;

test('a username that waits to be linked while offline can’t be edited', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const presenter = new RobloxSheetPresenter(() => {});
  presenter.changeUsername('AnnBuilds');
  network.publish('offline');
  const linking = presenter.link();
  presenter.changeUsername('Ann');
  network.publish('online');
  await linking;
  expect(linkedAccountsOf(data, controls.person('ann').id).roblox?.name).toBe('AnnBuilds');
  expect(presenter.viewModel.username).toBe('AnnBuilds');
});
