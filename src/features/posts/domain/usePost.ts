import type { Id } from '../../../core/paging';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { PostStore } from './PostStore';

export const usePost = (id: Id) => useStoredItem(locate(PostStore), id);
