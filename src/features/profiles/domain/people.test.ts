// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { addCast } from '../../../../backend/src/sample/people.ts';
import { firstPage } from '../../../core/paging';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { loadMembers } from '../../circles/domain/loadMembers';
import { loadBlockedUsers } from '../../settings/domain/loadBlockedUsers';
import { createSingleChat } from '../../chat/domain/createSingleChat';
import { ChatStore } from '../../chat/domain/ChatStore';
import { blockUser } from './blockUser';
import { followStatusOf } from './followableUser';
import { FollowStore } from './FollowStore';
import { followUser } from './followUser';
import { loadUser, refreshMyProfile } from './loadUser';
import { followableUser } from './PeopleStore';
import { searchFollowers, searchOthers, searchUsers } from './searchUsers';

const { controls, data } = backend;
addCast(data, ['cleo']);
const [ann, ben, cleo] = ['ann', 'ben', 'cleo'].map((name) => controls.person(name).id) as [
  string,
  string,
  string,
];

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  for (const [one, other] of [
    [ann, ben],
    [ben, ann],
    [cleo, ben],
  ] as const) {
    data.follows.set(one, other, one === cleo);
    data.blocks.set(one, other, false);
  }
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
});

const seen = (id: string) => {
  const person = followableUser(id)!;
  return [followStatusOf(person), person.followers];
};

test('the number of followers goes with the button, and comes back with it', async () => {
  data.follows.set(ben, ann, true);
  await loadUser(ben);
  expect(seen(ben)).toEqual(['follow', 1]);
  controls.next('changeFollowStatus', { refuse: 'Internal' });
  const refused = followUser(ben, true);
  expect(seen(ben)).toEqual(['glitterbomb', 2]);
  await refused;
  expect(seen(ben)).toEqual(['follow', 1]);
  await followUser(ben, true);
  await loadUser(ben);
  expect(seen(ben)).toEqual(['glitterbomb', 2]);
});

test('nobody counts among their own followers', async () => {
  await loadUser(ann);
  expect(followableUser(ann)).toMatchObject({ isFollowing: true, followers: 0 });
});

test('whoever was blocked can be followed again, and isn’t yet', async () => {
  data.follows.set(ann, ben, true);
  await loadUser(ben);
  expect(seen(ben)).toEqual(['following', 2]);
  await blockUser(ben, true);
  expect(seen(ben)).toEqual(['blocked', 1]);
  controls.next('changeBlockStatus', { refuse: 'Internal' });
  await blockUser(ben, false);
  expect(seen(ben)[0]).toBe('blocked');
  await blockUser(ben, false);
  expect(seen(ben)).toEqual(['follow', 1]);
});

test('lists that tell little of somebody take nothing from what is known of them', async () => {
  const { id: circleId } = controls.circle('street food');
  data.blocks.set(ann, cleo, true);
  const read = () => Promise.all([loadMembers(circleId, firstPage()), loadBlockedUsers(firstPage())]);
  await read();
  // As their profiles do.
  await Promise.all([loadUser(ben), loadUser(cleo)]);
  const known = [followableUser(ben), followableUser(cleo)];
  expect(known).toMatchObject([
    { user: { coverImage: expect.stringContaining('/ben/') } },
    { isBlocked: true },
  ]);
  await read();
  expect([followableUser(ben), followableUser(cleo)]).toEqual(known);
});

test('whoever is known from the list of blocked people alone shows as unblocked', async () => {
  data.blocks.set(ann, cleo, true);
  await loadBlockedUsers(firstPage());
  expect(followableUser(cleo)).toBeUndefined();
  await blockUser(cleo, false);
  expect(seen(cleo)).toEqual(['follow', 0]);
});

test('a search for others leaves oneself out, and nothing else', async () => {
  const names = async (find: typeof searchUsers, text: string, limit = 10) => {
    const page = await find(text, firstPage(limit));
    if ('failure' in page) throw new Error('no answer');
    return [page.value.items.map(({ username }) => username).join(' '), page.value.pageInfo.hasNextPage];
  };
  expect(await names(searchUsers, '')).toEqual(['ann ben cleo', false]);
  expect(await names(searchOthers, '')).toEqual(['ben cleo', false]);
  // The page was only she: what follows is still there.
  expect(await names(searchOthers, '', 1)).toEqual(['', true]);
});

test('among the followers, blocked people are left out, and one knows whom one follows', async () => {
  const followers = async (text: string) => {
    const page = await searchFollowers(ben, text, firstPage());
    return 'value' in page && page.value.items.map(({ username }) => username);
  };
  data.follows.set(ann, ben, true);
  data.follows.set(ann, cleo, true);
  expect(await followers('')).toEqual(['ann', 'cleo']);
  expect(await followers('CLE')).toEqual(['cleo']);
  expect(locate(FollowStore).get(cleo)).toBe(true);
  data.follows.set(ann, cleo, false);
  data.blocks.set(cleo, ann, true);
  expect(await followers('')).toEqual(['ann']);
  data.blocks.set(cleo, ann, false);
});

test('the chat of two people is named after the other one, also when its making was answered to nobody', async () => {
  const before = data.chats.size;
  controls.next('createSingleChat', { loseAnswer: true });
  const made = await createSingleChat(cleo);
  if ('failure' in made) throw new Error('no chat');
  expect(data.chats.size).toBe(before + 1);
  expect(locate(ChatStore).get(made.value)).toMatchObject({ name: 'cleo', chatType: 'SINGLE' });
  expect(
    locate(ChatStore)
      .get(made.value)!
      .participants.map(({ id }) => id),
  ).toEqual([ann, cleo]);
  controls.next('createSingleChat', { refuse: 'FailedPrecondition' });
  expect(await createSingleChat(cleo)).toHaveProperty('failure');
});
