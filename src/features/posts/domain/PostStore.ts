import type { Id } from '../../../core/paging';
import { syncOwnAuthorData } from '../../../core/session/syncOwnAuthorData';
import { OptimisticStore, type LogicalTime } from '../../../core/state/OptimisticStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore, putCircle } from '../../circles/domain/CircleStore';
import { FollowStore } from '../../profiles/domain/FollowStore';
import { getPost } from '../data/postsRepository';
import type { ParsedPost } from './parsePost';
import type { Post } from './post';

/** All loaded posts. `CircleStore` holds their circles, and `FollowStore` whether the user follows their authors. */
export class PostStore extends OptimisticStore<Post> {
  readonly load = (idOrShortId: Id) => loadIntoStore(() => getPost(idOrShortId), putPost);
  readonly close = syncOwnAuthorData(this);

  constructor() {
    super();
    locate(CircleStore).retain(() => this.all().map(({ circleId }) => circleId));
    locate(FollowStore).retain(() => this.all().map(({ author }) => author.id));
  }
}

export const usePost = (id: Id) => useStoredItem(locate(PostStore), id);

export function putPost({ post, circle, isFollowingAuthor }: ParsedPost, requestedAt: LogicalTime): Id {
  if (circle) putCircle(circle, requestedAt);
  locate(FollowStore).put(post.author.id, isFollowingAuthor, requestedAt);
  locate(PostStore).put(post.id, post, requestedAt);
  return post.id;
}
