import type { CursorInput, Id } from '../../../core/paging';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { putPost } from '../../posts/domain/PostStore';
import { getUserPosts } from '../data/userContentRepository';

/** Loads a page of a user's posts, newest first. Returns their ids. */
export const loadUserPosts = (userId: Id, cursor: CursorInput) =>
  loadPageIntoStore(() => getUserPosts(userId, cursor), putPost);
