import type { CursorInput, Id } from '../../../core/paging';
import { putPage } from '../../../core/state/putAnswer';
import { putPost } from '../../posts/domain/PostStore';
import { getUserPosts } from '../data/writingsRepository';

/** Loads a page of a user's posts, newest first. Returns their ids. */
export const loadUserPosts = (userId: Id, cursor: CursorInput) =>
  putPage(() => getUserPosts(userId, cursor), putPost);
