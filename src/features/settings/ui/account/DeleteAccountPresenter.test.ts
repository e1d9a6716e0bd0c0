// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { addTownPeople } from '../../../../../backend/src/sample/people.ts';
import { network } from '../../../../core/device/network';
import { overlays } from '../../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { UserStore } from '../../../../core/session/UserStore';
import { locate, resetLocator } from '../../../../dependency_injection/locator';
import { refreshMyProfile } from '../../../profiles/domain/loadUser';
import { DeleteAccountPresenter } from './DeleteAccountPresenter';

const apple = vi.hoisted(() => ({
  provider: 'apple.com',
  dialogCount: 0,
  error: '',
  revoked: [] as string[],
}));
// Tests import the browser's version by default, but only phones have Apple's dialog.
vi.mock('../../../../core/device/accountAuth', () => import('../../../../core/device/accountAuth.ts'));
vi.mock('@react-native-firebase/app', () => ({ getApps: () => [{}] }));
vi.mock('@react-native-firebase/auth', () => ({
  getAuth: () => ({ currentUser: { providerData: [{ providerId: apple.provider }] } }),
  revokeToken: async (_: object, code: string) => void apple.revoked.push(code),
}));
vi.mock('@react-native-google-signin/google-signin', () => ({}));
vi.mock('expo-apple-authentication', () => ({
  isAvailableAsync: async () => true,
  async signInAsync() {
    apple.dialogCount += 1;
    if (apple.error) throw Object.assign(new Error(), { code: apple.error });
    return { authorizationCode: `code ${apple.dialogCount}` };
  },
}));

const { controls, data } = backend;
const doesAccountExist = (name: string) =>
  [...data.people.values()].some(({ username }) => username === name);

async function openPageAs(name: string) {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn(name));
  await refreshMyProfile();
  return new DeleteAccountPresenter();
}

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  overlays.sheets.publish([]);
  Object.assign(apple, { provider: 'apple.com', dialogCount: 0, error: '', revoked: [] });
});

test('canceling Apple’s dialog keeps the account, and a retry after a failed deletion skips the dialog', async () => {
  const presenter = await openPageAs('ann');
  apple.error = 'ERR_REQUEST_CANCELED';
  await presenter.deleteAccount();
  expect(controls.requests.of('deleteAccountRequest')).toHaveLength(0);
  expect(overlays.toasts.value).toHaveLength(1);

  apple.error = '';
  controls.planResponse('deleteAccountRequest', { refuse: 'Internal' });
  await presenter.deleteAccount();
  expect(overlays.sheets.value).toHaveLength(1);
  expect(doesAccountExist('ann')).toBe(true);
  expect(apple.revoked).toEqual(['code 2']);

  await presenter.deleteAccount();
  expect(doesAccountExist('ann')).toBe(false);
  expect(locate(UserStore).isSignedIn).toBe(false);
  expect(apple.dialogCount).toBe(2);
});

test('only Apple users see Apple’s dialog, and an error there does not prevent the deletion', async () => {
  const first = await openPageAs('ben');
  apple.provider = 'phone';
  controls.planResponse('deleteAccountRequest', { refuse: 'Internal' });
  await first.deleteAccount();
  expect(doesAccountExist('ben')).toBe(true);
  expect(apple.dialogCount).toBe(0);

  Object.assign(apple, { provider: 'apple.com', error: 'ERR_REQUEST_UNKNOWN' });
  await new DeleteAccountPresenter().deleteAccount();
  expect(apple.dialogCount).toBe(1);
  expect(doesAccountExist('ben')).toBe(false);
});

test('closing the page while offline cancels the deletion', async () => {
  apple.provider = 'phone';
  addTownPeople(data, ['cleo']);
  const presenter = await openPageAs('cleo');
  network.publish('offline');
  const deleting = presenter.deleteAccount();
  presenter.close();
  network.publish('online');
  await deleting;
  expect(doesAccountExist('cleo')).toBe(true);
});
