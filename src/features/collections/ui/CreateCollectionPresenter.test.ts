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

const openSheet = (createdTitles: unknown[] = []) => {
  const sheet = new CreateCollectionPresenter((collection) => createdTitles.push(collection?.title));
  sheet.start();
  return sheet;
};

async function closeDuringCreation(title: string) {
  const sheet = openSheet();
  sheet.changeTitle(title);
  const createRequest = controls.planResponse('createCollection', { hold: true });
  const creation = sheet.create();
  await createRequest.arrived;
  sheet.close();
  return async () => {
    createRequest.release();
    await creation;
  };
}

test('reopening the sheet while a collection is being created creates no second one', async () => {
  const requestCountBefore = controls.requests.of('createCollection').length;
  const finishRequest = await closeDuringCreation('towers');
  const createdTitles: unknown[] = [];
  const reopenedSheet = openSheet(createdTitles);
  await finishRequest();
  // If the sheet hasn't closed by itself, the user can tap the button again.
  if (createdTitles.length === 0) await reopenedSheet.create();
  expect(controls.requests.of('createCollection').length - requestCountBefore).toBe(1);
  expect(createdTitles).toEqual(['towers']);
});
