import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { linkedAccountsOf } from '../../../../../backend/src/data/linkedAccounts.ts';
import { network } from '../../../../core/device/network';
import { delay } from '../../../../core/delay';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { RobloxUsernamePresenter } from './RobloxUsernamePresenter';

const { controls, data } = backend;

test('links a username without its spaces, and ignores typing during the request', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const presenter = new RobloxUsernamePresenter();
  presenter.changeUsername(' AnnBuild ');
  const heldRequest = controls.planResponse('linkRobloxAccountSimplified', { hold: true });
  const linking = presenter.link();
  await heldRequest.arrived;
  presenter.changeUsername('AnnBuilds');
  heldRequest.release();
  await linking;
  const linkedAccount = linkedAccountsOf(data, controls.person('ann').id).roblox;
  expect([linkedAccount?.name, presenter.viewModel.username]).toEqual(['AnnBuild', ' AnnBuild ']);
});

test('closing the page while offline cancels linking the username', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ben'));
  const presenter = new RobloxUsernamePresenter();
  presenter.changeUsername('BenBuild');
  network.publish('offline');
  void presenter.link();
  presenter.close();
  network.publish('online');
  await delay(300);
  expect(linkedAccountsOf(data, controls.person('ben').id).roblox).toBeUndefined();
});
