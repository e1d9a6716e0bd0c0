import type { CursorInput } from '../../../core/paging';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { putBlocked } from '../../profiles/domain/blockUser';
import { getBlockedUsers } from '../data/blockedUsersRepository';

export const loadBlockedUsers = (cursor: CursorInput) =>
  loadPageIntoStore(
    () => getBlockedUsers(cursor),
    (person, requestedAt) => {
      putBlocked(person.id, requestedAt);
      return person;
    },
  );
