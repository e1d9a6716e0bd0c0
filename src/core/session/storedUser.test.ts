// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { parsePrivateProfile } from './privateProfile';
import { readStoredCurrentUser, saveCurrentUser } from './storedUser';

test('stores the signed-in user under fixed keys and restores it without pending steps', () => {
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
