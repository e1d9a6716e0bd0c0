import type { CursorInput } from '../../../core/paging';
import { putPage } from '../../../core/state/putAnswer';
import { putBlocked } from '../../profiles/domain/blockUser';
import { getBlockedUsers } from '../data/blockedUsersRepository';

export const loadBlockedUsers = (cursor: CursorInput) =>
  putPage(
    () => getBlockedUsers(cursor),
    (person, askedAt) => {
      putBlocked(person.id, askedAt);
      return person;
    },
  );
