import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { OptimisticStore, type LogicalTime } from '../../../core/state/OptimisticStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { getUser } from '../data/usersRepository';

/** Whom the signed-in user follows, by user id. Always true for their own id, so that no view offers to follow it. */
export class FollowStore extends OptimisticStore<boolean> {
  readonly load = (userId: Id) =>
    loadIntoStore(
      () => getUser(userId),
      (user, requestedAt) => {
        this.put(userId, user.isFollowing, requestedAt);
        return user;
      },
    );

  override put(userId: Id, isFollowing: boolean, requestedAt: LogicalTime) {
    super.put(userId, isFollowing || userId === locate(UserStore).value.user.id, requestedAt);
  }
}

/** Undefined until it is known. */
export const useIsFollowing = (userId: Id) => useStoredItem(locate(FollowStore), userId);
