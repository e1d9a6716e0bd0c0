import type { Id } from '../../../core/paging';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { FollowStore } from './FollowStore';

/** Undefined as long as nothing has told. */
export const useIsFollowing = (userId: Id) => useStoredItem(locate(FollowStore), userId);
