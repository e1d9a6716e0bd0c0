import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { linkedAccountsOf } from '../../../../../backend/src/data/linkedAccounts.ts';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { ConnectedAccountsPresenter } from './ConnectedAccountsPresenter';

const { controls, data } = backend;

test('a double tap unlinks only one account, not the next one that moves under the finger', async () => {
  const accounts = linkedAccountsOf(data, controls.person('ann').id);
  for (const type of ['discord', 'roblox'] as const)
    accounts[type] = { name: 'ann', linkedAt: '', since: '' };
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const presenter = new ConnectedAccountsPresenter();
  await presenter.load();

  const unlinking = presenter.unlink('discord');
  await vi.waitFor(() => expect(accounts.discord).toBeUndefined());
  await presenter.unlink('roblox');
  await unlinking;
  expect(presenter.viewModel.accounts).toMatchObject({ discord: undefined, roblox: { name: 'ann' } });
});
