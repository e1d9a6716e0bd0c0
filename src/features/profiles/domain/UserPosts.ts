import type { Id } from '../../../core/paging';
import { viewPost } from '../../posts/domain/viewPost';
import { PostList } from '../../posts/domain/PostList';
import { loadUserPosts } from './loadUserPosts';

/** A user's posts, for their profile and the viewer that opens from it. */
export class UserPosts extends PostList {
  constructor(userId: Id) {
    super({
      fetch: (cursor) => loadUserPosts(userId, cursor),
      onView: ({ id }) => void viewPost(id),
    });
  }
}
