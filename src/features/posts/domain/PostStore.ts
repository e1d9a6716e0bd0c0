import type { Id, PaginatedList } from '../../../core/paging';
import { mapSuccess, type Result } from '../../../core/result';
import { momentOfAsking, OptimisticStore, type Moment } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore } from '../../circles/domain/CircleStore';
import { FollowStore } from '../../profiles/domain/FollowStore';
import type { PostAnswer } from './parsePost';
import type { Post } from './post';

/** Every post that a page holds. Its circle and its author's following are kept beside it, once for all their posts. */
export class PostStore extends OptimisticStore<Post> {
  constructor() {
    super();
    locate(CircleStore).keepFor(() => this.all().map(({ circleId }) => circleId));
    locate(FollowStore).keepFor(() => this.all().map(({ author }) => author.id));
  }
}

/** Puts what came with a post into the stores; answers the post's id. `askedAt` is `momentOfAsking()` before the request. */
export function keepPost({ post, circle, isFollowingAuthor }: PostAnswer, askedAt: Moment): Id {
  if (circle) locate(CircleStore).put(circle.id, circle, askedAt);
  locate(FollowStore).put(post.author.id, isFollowingAuthor, askedAt);
  locate(PostStore).put(post.id, post, askedAt);
  return post.id;
}

/** Runs a request for a list of posts; the stores get the posts, the caller their ids. */
export async function keepPosts<Failure>(
  request: () => Promise<Result<Failure, PaginatedList<PostAnswer>>>,
): Promise<Result<Failure, PaginatedList<Id>>> {
  const askedAt = momentOfAsking();
  return mapSuccess(request(), (page) => ({
    ...page,
    items: page.items.map((answer) => keepPost(answer, askedAt)),
  }));
}
