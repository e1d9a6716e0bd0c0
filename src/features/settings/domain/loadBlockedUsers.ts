import type { CursorInput } from '../../../core/paging';
import { keepPage } from '../../../core/state/keepAnswer';
import { keepBlocked } from '../../profiles/domain/blockUser';
import { getBlockedUsers } from '../data/blockedUsersRepository';

export const loadBlockedUsers = (cursor: CursorInput) =>
  keepPage(
    () => getBlockedUsers(cursor),
    (person, askedAt) => {
      keepBlocked(person.id, askedAt);
      return person;
    },
  );
