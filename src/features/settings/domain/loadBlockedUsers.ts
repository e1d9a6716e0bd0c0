import type { CursorInput } from '../../../core/paging';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { putBlockedState } from '../../profiles/domain/blockUser';
import { getBlockedUsers } from '../data/blockedUsersRepository';

export const loadBlockedUsers = (cursor: CursorInput) =>
  loadPageIntoStore(
    () => getBlockedUsers(cursor),
    (person, requestedAt) => {
      putBlockedState(person.id, requestedAt);
      return person;
    },
  );
