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
const words = new BlacklistWordPresenter(controls.circle('street food').id, '', ignoreClose);
const collection = new CreateCollectionPresenter(ignoreClose);
const roblox = new RobloxSheetPresenter(ignoreClose);

test.each([
  ['addCustomBLWords', words, () => (words.setText('ketchup'), words.submit())],
  ['createCollection', collection, () => (collection.changeTitle('towers'), collection.create())],
  ['linkRobloxAccountSimplified', roblox, () => (roblox.changeUsername('builderman'), roblox.link())],
] as const)('closing the sheet while offline cancels %s', async (operation, sheet, send) => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  network.publish('offline');
  const request = send();
  sheet.close();
  network.publish('online');
  await request;
  expect(controls.requests.of(operation)).toHaveLength(0);
});
