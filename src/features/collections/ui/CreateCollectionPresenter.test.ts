// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { refreshMyProfile } from '../../profiles/domain/loadUser';
import { CreateCollectionPresenter } from './CreateCollectionPresenter';

const { controls } = backend;

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
});

const open = (made: unknown[] = []) => {
  const sheet = new CreateCollectionPresenter((collection) => made.push(collection?.title));
  sheet.start();
  return sheet;
};

async function leaveWhileMade(title: string) {
  const first = open();
  first.changeTitle(title);
  const held = controls.planResponse('createCollection', { hold: true });
  const making = first.create();
  await held.arrived;
  first.close();
  return async () => {
    held.release();
    await making;
  };
}

test('reopening the sheet while a collection is being created creates no second one', async () => {
  const before = controls.requests.of('createCollection').length;
  const arrive = await leaveWhileMade('towers');
  const made: unknown[] = [];
  const again = open(made);
  await arrive();
  // If the sheet hasn't closed by itself, the user can tap the button again.
  if (made.length === 0) await again.create();
  expect(controls.requests.of('createCollection').length - before).toBe(1);
  expect(made).toEqual(['towers']);
});
