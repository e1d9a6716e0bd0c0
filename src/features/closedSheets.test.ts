// @vitest-environment jsdom
import { backend } from '../../tools/testBackend';
import { expect, test } from 'vitest';
import { network } from '../core/device/network';
import { AuthTokenStore } from '../core/session/AuthTokenStore';
import { locate } from '../dependency_injection/locator';
import { BlacklistWordPresenter } from './circles/ui/words/BlacklistWordPresenter';
import { CreateCollectionPresenter } from './collections/ui/CreateCollectionPresenter';
import { RobloxSheetPresenter } from './profiles/ui/accounts/RobloxSheetPresenter';

const { controls } = backend;
const ignoreClose = () => {};
const wordSheet = new BlacklistWordPresenter(controls.circle('street food').id, '', ignoreClose);
const collectionSheet = new CreateCollectionPresenter(ignoreClose);
const robloxSheet = new RobloxSheetPresenter(ignoreClose);

test.each([
  ['addCustomBLWords', wordSheet, () => (wordSheet.setText('ketchup'), wordSheet.submit())],
  [
    'createCollection',
    collectionSheet,
    () => (collectionSheet.changeTitle('towers'), collectionSheet.create()),
  ],
  [
    'linkRobloxAccountSimplified',
    robloxSheet,
    () => (robloxSheet.changeUsername('builderman'), robloxSheet.link()),
  ],
] as const)('closing the sheet while offline cancels %s', async (operation, sheet, send) => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  network.publish('offline');
  const request = send();
  sheet.close();
  network.publish('online');
  await request;
  expect(controls.requests.of(operation)).toHaveLength(0);
});
