// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { noProfile, parsePrivateProfile } from './privateProfile';
import { readStoredCurrentUser, saveCurrentUser } from './storedUser';

test('the signed-in user is stored under keys that stay, and comes back without pending steps', () => {
  const ann = parsePrivateProfile({
    id: '1',
    username: 'ann',
    fullName: 'Ann A.',
    bio: 'hello',
    profileImage: '/ann.png',
    coverImage: '/cover.png',
    createdAt: '2026-01-02T03:04:05Z',
    shareLink: '/u/ann',
    isVerified: true,
    phone: '+12025550101',
    email: 'ann@example.org',
    languages: ['en', 'de'],
    melonsAmount: 3,
    seedsAmount: 4,
    age: 30,
    meta: { pendingSteps: ['ProfileImage'] },
  });
  saveCurrentUser(ann);
  const stored = JSON.parse(localStorage.getItem('users/current_user')!) as object;
  expect(Object.keys(stored).toSorted()).toEqual([
    'age',
    'bio',
    'coverImage',
    'createdAt',
    'email',
    'fullName',
    'id',
    'isVerified',
    'language',
    'melonsAmount',
    'meta',
    'phone',
    'profileImageUrl',
    'seedsAmount',
    'shareLink',
    'username',
  ]);
  expect(stored).toMatchObject({ language: ['en', 'de'], meta: { pendingSteps: ['ProfileImage'] } });
  expect(readStoredCurrentUser()).toEqual({ ...ann, pendingSteps: [] });
});

test('a session of an earlier version, which lay in its tab, goes on', async () => {
  localStorage.clear();
  const old = {
    GQL_ACCESS_TOKEN: 'access',
    GQL_REFRESH_TOKEN: 'refresh',
    'texts of 1': '{"a chat":"dear ben"}',
  };
  for (const [name, value] of Object.entries(old)) sessionStorage.setItem(name, value);
  saveCurrentUser(noProfile);
  sessionStorage.setItem('users/current_user', '{"id":"1"}');
  vi.resetModules();
  const { secureStore } = await import('../storage/secureStore');
  const { openDrawer, textsInDrawer } = await import('../storage/drawers');
  await openDrawer('1');
  expect([
    await secureStore.read('GQL_ACCESS_TOKEN'),
    await secureStore.read('GQL_REFRESH_TOKEN'),
    readStoredCurrentUser().user.id,
    localStorage.getItem(textsInDrawer('1')),
  ]).toEqual(['access', 'refresh', '1', old['texts of 1']]);
  expect(sessionStorage.getItem('GQL_ACCESS_TOKEN')).toBeNull();
});
