import type { CursorInput, Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import type { Person } from '../../../core/session/person';
import { UserStore } from '../../../core/session/UserStore';
import type { Moment } from '../../../core/state/OptimisticStore';
import { putPage } from '../../../core/state/putAnswer';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/usersRepository';
import { FollowStore } from './FollowStore';

/** Finds people by a part of their names, for a `SearchedList`. Whom one follows of them is in the `FollowStore`. */
export const searchUsers = (text: string, cursor: CursorInput) =>
  putPage(() => repository.searchUsers(text, cursor), putFollowing);

/** The same among those who follow somebody. */
export const searchFollowers = (userId: Id, text: string, cursor: CursorInput) =>
  putPage(() => repository.getFollowers(userId, text, cursor), putFollowing);

function putFollowing({ person, isFollowing }: { person: Person; isFollowing: boolean }, askedAt: Moment) {
  locate(FollowStore).put(person.id, isFollowing, askedAt);
  return person;
}

/** The same without the signed-in user, for whom one can write to or invite. */
export const searchOthers = (text: string, cursor: CursorInput) =>
  mapSuccess(searchUsers(text, cursor), (page) => {
    const myId = locate(UserStore).value.user.id;
    return { ...page, items: page.items.filter(({ id }) => id !== myId) };
  });
