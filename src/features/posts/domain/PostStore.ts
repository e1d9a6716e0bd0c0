import type { Id } from '../../../core/paging';
import { followMyFace } from '../../../core/session/followMyFace';
import { OptimisticStore, type Moment } from '../../../core/state/OptimisticStore';
import { putAnswer } from '../../../core/state/putAnswer';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore, putCircle } from '../../circles/domain/CircleStore';
import { FollowStore } from '../../profiles/domain/FollowStore';
import { getPost } from '../data/postsRepository';
import type { PostAnswer } from './parsePost';
import type { Post } from './post';

/** All loaded posts. `CircleStore` holds their circles, and `FollowStore` whether the user follows their authors. */
export class PostStore extends OptimisticStore<Post> {
  readonly load = (idOrShortId: Id) => putAnswer(() => getPost(idOrShortId), putPost);
  readonly close = followMyFace(this);

  constructor() {
    super();
    locate(CircleStore).keepFor(() => this.all().map(({ circleId }) => circleId));
    locate(FollowStore).keepFor(() => this.all().map(({ author }) => author.id));
  }
}

export const usePost = (id: Id) => useStoredItem(locate(PostStore), id);

export function putPost({ post, circle, isFollowingAuthor }: PostAnswer, askedAt: Moment): Id {
  if (circle) putCircle(circle, askedAt);
  locate(FollowStore).put(post.author.id, isFollowingAuthor, askedAt);
  locate(PostStore).put(post.id, post, askedAt);
  return post.id;
}
