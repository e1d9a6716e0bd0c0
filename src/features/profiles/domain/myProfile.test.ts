// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { readStoredCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { refreshMyProfile } from './loadUser';
import { updateProfileInfoAndPublish } from './updateProfileInfoAndPublish';
import { usernameErrorText, validateUsername } from './username';
import { UsernameCheck } from './UsernameCheck';

const { controls } = backend;

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
});

test.for([
  ['', 'isEmpty'],
  ['a'.repeat(30), undefined],
  ['a'.repeat(31), 'tooLong'],
  [`${'a'.repeat(30)} b`, 'tooLong'],
  ['Ann Lee', 'containsSpaces'],
  ['Ann', 'isNotLowerCase'],
  ['ანა_7!', undefined],
])('the error for the username "%s" is %s', ([username, error]) => {
  expect(validateUsername(username!)).toBe(error);
  expect(usernameErrorText(username!, false) !== '').toBe(error !== undefined);
});

test('the username check ignores late responses about earlier names', async () => {
  const states: string[] = [];
  const check = new UsernameCheck((state) => states.push(state));
  const slowCheck = controls.planResponse('checkUsername', { hold: true });
  check.change('be');
  check.change('ben');
  await slowCheck.arrived;
  check.change('ann2');
  await vi.waitFor(() => expect(states.at(-1)).toBe('free'));
  slowCheck.release();
  check.change('zoe');
  await vi.waitFor(() => expect(states.at(-1)).toBe('free'));
  expect(states).not.toContain('taken');
  check.change('ben');
  await vi.waitFor(() => expect(states.at(-1)).toBe('taken'));
  expect(controls.requests.of('checkUsername')).toHaveLength(4);
});

test('a saved profile change is shown and stored, even if its response is lost', async () => {
  const currentUser = () => locate(UserStore).value.user;
  const before = currentUser();
  expect(await updateProfileInfoAndPublish({ username: 'ben', bio: 'soup' })).toHaveProperty('failure');
  expect(currentUser()).toEqual(before);
  controls.planResponse('updateProfileInfo', { loseResponse: true });
  expect(await updateProfileInfoAndPublish({ username: 'ann_lee', bio: 'soup' })).toHaveProperty('value');
  expect(currentUser()).toMatchObject({ username: 'ann_lee', fullName: before.fullName, bio: 'soup' });
  expect(readStoredCurrentUser().user).toEqual(currentUser());
  const saved = currentUser();
  await refreshMyProfile();
  expect(currentUser()).toEqual(saved);
  await updateProfileInfoAndPublish({ username: 'ann', bio: '' });
});

test('a stale profile response does not undo a change', async () => {
  controls.planResponse('myProfile', { change: () => updateProfileInfoAndPublish({ bio: 'soup' }) });
  await refreshMyProfile();
  expect(locate(UserStore).value.user.bio).toBe('soup');
  await updateProfileInfoAndPublish({ bio: '' });
});
