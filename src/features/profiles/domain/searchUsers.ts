import type { CursorInput, Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import type { Person } from '../../../core/session/person';
import { UserStore } from '../../../core/session/UserStore';
import type { LogicalTime } from '../../../core/state/OptimisticStore';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/usersRepository';
import { FollowStore } from './FollowStore';

/** Finds users by part of their names, for a `SearchedList`. Stores in the `FollowStore` whom the user follows. */
export const searchUsers = (text: string, cursor: CursorInput) =>
  loadPageIntoStore(() => repository.searchUsers(text, cursor), putFollowing);

/** Like `searchUsers`, among the followers of a user. */
export const searchFollowers = (userId: Id, text: string, cursor: CursorInput) =>
  loadPageIntoStore(() => repository.getFollowers(userId, text, cursor), putFollowing);

function putFollowing(
  { person, isFollowing }: { person: Person; isFollowing: boolean },
  requestedAt: LogicalTime,
) {
  locate(FollowStore).put(person.id, isFollowing, requestedAt);
  return person;
}

/** Like `searchUsers`, without the signed-in user, for choosing whom to message or invite. */
export const searchOthers = (text: string, cursor: CursorInput) =>
  mapSuccess(searchUsers(text, cursor), (page) => {
    const myId = locate(UserStore).value.user.id;
    return { ...page, items: page.items.filter(({ id }) => id !== myId) };
  });
