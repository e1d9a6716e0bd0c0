import type { Id } from '../../../core/paging';
import { keepPage } from '../../../core/state/keepAnswer';
import { countView } from '../../posts/domain/countView';
import { keepPost } from '../../posts/domain/PostStore';
import { SortedPostList } from '../../posts/domain/SortedPostList';
import { getCirclePosts, getPostsSortingType } from '../data/circlePostsRepository';

/** The posts of one circle, for its page and the viewer that opens from there. */
export class CirclePosts extends SortedPostList {
  constructor(circleId: Id) {
    super({
      fetch: (cursor, sorting) => keepPage(() => getCirclePosts(circleId, cursor, sorting), keepPost),
      fetchSorting: () => getPostsSortingType(circleId),
      onSeen: ({ id }) => void countView(id),
      leavesOutBlocked: true,
    });
  }
}
