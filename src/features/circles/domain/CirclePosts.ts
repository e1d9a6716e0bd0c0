import type { Id } from '../../../core/paging';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { viewPost } from '../../posts/domain/viewPost';
import { putPost } from '../../posts/domain/PostStore';
import { SortedPostList } from '../../posts/domain/SortedPostList';
import { getCirclePosts, getPostsSortingType } from '../data/circlePostsRepository';

/** The posts of one circle, for its page and the post viewer that opens from there. */
export class CirclePosts extends SortedPostList {
  constructor(circleId: Id) {
    super({
      fetch: (cursor, sorting) => loadPageIntoStore(() => getCirclePosts(circleId, cursor, sorting), putPost),
      fetchSorting: () => getPostsSortingType(circleId),
      onView: ({ id }) => void viewPost(id),
      excludesBlockedUsers: true,
    });
  }
}
