import type { Id } from '../../../core/paging';
import { putPage } from '../../../core/state/putAnswer';
import { countView } from '../../posts/domain/countView';
import { PostList } from '../../posts/domain/PostList';
import { putPost } from '../../posts/domain/PostStore';
import { getUserPosts } from '../data/writingsRepository';

/** A user's posts, for their profile and the viewer that opens from it. */
export class UserPosts extends PostList {
  constructor(userId: Id) {
    super({
      fetch: (cursor) => putPage(() => getUserPosts(userId, cursor), putPost),
      onSeen: ({ id }) => void countView(id),
    });
  }
}
