import type { Id } from '../../../core/paging';
import { successOrNull } from '../../../core/result';
import type { Wish } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { loadPost } from './loadPost';
import type { Post } from './post';
import { PostStore } from './PostStore';

/** Shows a change of a post and sends it, then looks what others have done to the post meanwhile. */
export async function changePost<Failure>(
  postId: Id,
  kind: 'reaction' | 'saved' | 'vote',
  wish: Wish<Post, Failure>,
) {
  const outcome = await locate(PostStore).wish(postId, kind, wish);
  // Also after a failure: an answer that got lost may have been a good one. Whether this reading works changes nothing.
  if (successOrNull(outcome) !== 'overtaken') void loadPost(postId);
  return outcome;
}
