import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { OptimisticStore, type LogicalTime } from '../../../core/state/OptimisticStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { getUser } from '../data/usersRepository';
import type { FollowableUser } from './followableUser';
import { FollowStore, useIsFollowing } from './FollowStore';

interface StoredPerson extends Omit<FollowableUser, 'isFollowing' | 'followers'> {
  /** Excludes the signed-in user, who is added from the `FollowStore`, so that the count matches the button. */
  readonly otherFollowers: number;
}

/** All loaded profiles. `isFollowing` is in the `FollowStore`, since posts contain it without the profile. */
export class PeopleStore extends OptimisticStore<StoredPerson> {
  readonly load = (userId: Id) => loadIntoStore(() => getUser(userId), putUser);

  constructor() {
    super();
    locate(FollowStore).retain(() => this.all().map(({ user }) => user.id));
  }
}

export function putUser(profile: FollowableUser, requestedAt: LogicalTime): Id {
  const { isFollowing, followers, ...rest } = profile;
  const { id } = profile.user;
  locate(FollowStore).put(id, isFollowing, requestedAt);
  locate(PeopleStore).put(id, { ...rest, otherFollowers: followers - Number(isFollowing) }, requestedAt);
  return id;
}

/** Like `putUser`, for circle members. Keeps known fields that profiles show and member lists lack. */
export function putMember({ user, ...relation }: FollowableUser, requestedAt: LogicalTime): Id {
  const { createdAt, shareLink, coverImage } = locate(PeopleStore).get(user.id)?.user ?? user;
  return putUser({ ...relation, user: { ...user, createdAt, shareLink, coverImage } }, requestedAt);
}

/** Returns a user's current data, or undefined if it isn't loaded. */
export const getFollowableUser = (userId: Id) =>
  toFollowableUser(locate(PeopleStore).get(userId), locate(FollowStore).get(userId));

/** Like `getFollowableUser`, for views: re-renders on changes. */
export const useFollowableUser = (userId: Id) =>
  toFollowableUser(useStoredItem(locate(PeopleStore), userId), useIsFollowing(userId));

function toFollowableUser(person: StoredPerson | undefined, isFollowing = false): FollowableUser | undefined {
  if (!person) return undefined;
  const { otherFollowers, ...rest } = person;
  const countsAsFollower = isFollowing && rest.user.id !== locate(UserStore).value.user.id;
  return { ...rest, isFollowing, followers: otherFollowers + Number(countsAsFollower) };
}
