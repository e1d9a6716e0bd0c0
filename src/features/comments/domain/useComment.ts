import type { Id } from '../../../core/paging';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { CommentStore } from './CommentStore';

export const useComment = (id: Id) => useStoredItem(locate(CommentStore), id);
