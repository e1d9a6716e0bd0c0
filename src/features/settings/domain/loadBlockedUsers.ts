import type { CursorInput } from '../../../core/paging';
import { keepPage } from '../../../core/state/keepAnswer';
import { keepUser } from '../../profiles/domain/PeopleStore';
import { getBlockedUsers } from '../data/blockedUsersRepository';

export const loadBlockedUsers = (cursor: CursorInput) => keepPage(() => getBlockedUsers(cursor), keepUser);
