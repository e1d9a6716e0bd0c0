import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { OptimisticStore, type Moment } from '../../../core/state/OptimisticStore';
import { putAnswer } from '../../../core/state/putAnswer';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { getUser } from '../data/usersRepository';

/** Whom the signed-in user follows, by user id. Always true for their own id, so that no view offers to follow it. */
export class FollowStore extends OptimisticStore<boolean> {
  readonly load = (userId: Id) =>
    putAnswer(
      () => getUser(userId),
      (user, askedAt) => {
        this.put(userId, user.isFollowing, askedAt);
        return user;
      },
    );

  override put(userId: Id, isFollowing: boolean, askedAt: Moment) {
    super.put(userId, isFollowing || userId === locate(UserStore).value.user.id, askedAt);
  }
}

/** Undefined until it is known. */
export const useIsFollowing = (userId: Id) => useStoredItem(locate(FollowStore), userId);
