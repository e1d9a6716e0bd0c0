// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { addTownPeople } from '../../../../backend/src/sample/people.ts';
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
import { getFollowableUser } from './PeopleStore';
import { searchFollowers, searchOthers, searchUsers } from './searchUsers';

const { controls, data } = backend;
addTownPeople(data, ['cleo']);
const [ann, ben, cleo] = ['ann', 'ben', 'cleo'].map((name) => controls.person(name).id) as [
  string,
  string,
  string,
];

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  for (const [follower, followed] of [
    [ann, ben],
    [ben, ann],
    [cleo, ben],
  ] as const) {
    data.follows.set(follower, followed, follower === cleo);
    data.blocks.set(follower, followed, false);
  }
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
});

const statusAndFollowers = (id: string) => {
  const person = getFollowableUser(id)!;
  return [followStatusOf(person), person.followers];
};

test('the number of followers changes with the follow button, and is rolled back with it', async () => {
  data.follows.set(ben, ann, true);
  await loadUser(ben);
  expect(statusAndFollowers(ben)).toEqual(['follow', 1]);
  controls.planResponse('changeFollowStatus', { refuse: 'Internal' });
  const rejectedFollow = followUser(ben, true);
  expect(statusAndFollowers(ben)).toEqual(['glitterbomb', 2]);
  await rejectedFollow;
  expect(statusAndFollowers(ben)).toEqual(['follow', 1]);
  await followUser(ben, true);
  await loadUser(ben);
  expect(statusAndFollowers(ben)).toEqual(['glitterbomb', 2]);
});

test('the signed-in user does not count as their own follower', async () => {
  await loadUser(ann);
  expect(getFollowableUser(ann)).toMatchObject({ isFollowing: true, followers: 0 });
});

test('an unblocked user can be followed again, but is not followed automatically', async () => {
  data.follows.set(ann, ben, true);
  await loadUser(ben);
  expect(statusAndFollowers(ben)).toEqual(['following', 2]);
  await blockUser(ben, true);
  expect(statusAndFollowers(ben)).toEqual(['blocked', 1]);
  controls.planResponse('changeBlockStatus', { refuse: 'Internal' });
  await blockUser(ben, false);
  expect(statusAndFollowers(ben)[0]).toBe('blocked');
  await blockUser(ben, false);
  expect(statusAndFollowers(ben)).toEqual(['follow', 1]);
});

test('lists with incomplete users do not overwrite the fields of loaded profiles', async () => {
  const { id: circleId } = controls.circle('street food');
  data.blocks.set(ann, cleo, true);
  const loadLists = () => Promise.all([loadMembers(circleId, firstPage()), loadBlockedUsers(firstPage())]);
  await loadLists();
  // Load the complete users, as their profiles do.
  await Promise.all([loadUser(ben), loadUser(cleo)]);
  const completeUsers = [getFollowableUser(ben), getFollowableUser(cleo)];
  expect(completeUsers).toMatchObject([
    { user: { coverImage: expect.stringContaining('/ben/') } },
    { isBlocked: true },
  ]);
  await loadLists();
  expect([getFollowableUser(ben), getFollowableUser(cleo)]).toEqual(completeUsers);
});

test('a user known only from the list of blocked users can be unblocked', async () => {
  data.blocks.set(ann, cleo, true);
  await loadBlockedUsers(firstPage());
  expect(getFollowableUser(cleo)).toBeUndefined();
  await blockUser(cleo, false);
  expect(statusAndFollowers(cleo)).toEqual(['follow', 0]);
});

test('searchOthers leaves out only the signed-in user', async () => {
  const names = async (search: typeof searchUsers, text: string, limit = 10) => {
    const page = await search(text, firstPage(limit));
    if ('failure' in page) throw new Error('the search failed');
    return [page.value.items.map(({ username }) => username).join(' '), page.value.pageInfo.hasNextPage];
  };
  expect(await names(searchUsers, '')).toEqual(['ann ben cleo', false]);
  expect(await names(searchOthers, '')).toEqual(['ben cleo', false]);
  // This page contained only the signed-in user, but there are more pages.
  expect(await names(searchOthers, '', 1)).toEqual(['', true]);
});

test('searchFollowers leaves out users who blocked the signed-in user, and stores whom that user follows', async () => {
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

test('a direct chat is named after the other user, and created only once if the response is lost', async () => {
  const before = data.chats.size;
  controls.planResponse('createSingleChat', { loseResponse: true });
  const createdChat = await createSingleChat(cleo);
  if ('failure' in createdChat) throw new Error('no chat');
  expect(data.chats.size).toBe(before + 1);
  expect(locate(ChatStore).get(createdChat.value)).toMatchObject({ name: 'cleo', chatType: 'SINGLE' });
  expect(
    locate(ChatStore)
      .get(createdChat.value)!
      .participants.map(({ id }) => id),
  ).toEqual([ann, cleo]);
  controls.planResponse('createSingleChat', { refuse: 'FailedPrecondition' });
  expect(await createSingleChat(cleo)).toHaveProperty('failure');
});
