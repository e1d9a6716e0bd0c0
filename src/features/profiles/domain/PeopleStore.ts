import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { OptimisticStore, type Moment } from '../../../core/state/OptimisticStore';
import { putAnswer } from '../../../core/state/putAnswer';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { getUser } from '../data/usersRepository';
import type { FollowableUser } from './followableUser';
import { FollowStore, useIsFollowing } from './FollowStore';

interface KnownPerson extends Omit<FollowableUser, 'isFollowing' | 'followers'> {
  /** Without the signed-in user, so that the number goes with the button, whatever becomes of a tap. */
  readonly otherFollowers: number;
}

/** Everybody whose profile has come in. Whom one follows lies in the `FollowStore`, for posts tell that and no more. */
export class PeopleStore extends OptimisticStore<KnownPerson> {
  readonly load = (userId: Id) => putAnswer(() => getUser(userId), putUser);

  constructor() {
    super();
    locate(FollowStore).keepFor(() => this.all().map(({ user }) => user.id));
  }
}

export function putUser(told: FollowableUser, askedAt: Moment): Id {
  const { isFollowing, followers, ...rest } = told;
  const { id } = told.user;
  locate(FollowStore).put(id, isFollowing, askedAt);
  locate(PeopleStore).put(id, { ...rest, otherFollowers: followers - Number(isFollowing) }, askedAt);
  return id;
}

/** The same for a member of a circle. What the list of those leaves out stays as it was known: profiles read it. */
export function putMember({ user, ...relation }: FollowableUser, askedAt: Moment): Id {
  const { createdAt, shareLink, coverImage } = locate(PeopleStore).get(user.id)?.user ?? user;
  return putUser({ ...relation, user: { ...user, createdAt, shareLink, coverImage } }, askedAt);
}

/** Somebody as they are known now; undefined as long as nobody has read them. */
export const followableUser = (userId: Id) =>
  asFollowed(locate(PeopleStore).get(userId), locate(FollowStore).get(userId));

/** The same for a view, which follows the changes. */
export const useFollowableUser = (userId: Id) =>
  asFollowed(useStoredItem(locate(PeopleStore), userId), useIsFollowing(userId));

function asFollowed(person: KnownPerson | undefined, isFollowing = false): FollowableUser | undefined {
  if (!person) return undefined;
  const { otherFollowers, ...rest } = person;
  const isOneMore = isFollowing && rest.user.id !== locate(UserStore).value.user.id;
  return { ...rest, isFollowing, followers: otherFollowers + Number(isOneMore) };
}
