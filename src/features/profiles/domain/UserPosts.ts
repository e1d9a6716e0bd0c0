import type { Id } from '../../../core/paging';
import { keepPage } from '../../../core/state/keepAnswer';
import { countView } from '../../posts/domain/countView';
import { PostList } from '../../posts/domain/PostList';
import { keepPost } from '../../posts/domain/PostStore';
import { getUserPosts } from '../data/writingsRepository';

/** What somebody has posted, for their profile and the viewer that opens from there. */
export class UserPosts extends PostList {
  constructor(userId: Id) {
    super({
      fetch: (cursor) => keepPage(() => getUserPosts(userId, cursor), keepPost),
      onSeen: ({ id }) => void countView(id),
    });
  }
}
