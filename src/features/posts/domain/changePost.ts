import type { Id } from '../../../core/paging';
import { successOrNull } from '../../../core/result';
import type { OptimisticUpdate } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { loadPost } from './loadPost';
import type { Post } from './post';
import { PostStore } from './PostStore';

/** Applies an optimistic change to a post and sends it. Then reloads the post to show what other users have changed. */
export async function changePost<Failure>(
  postId: Id,
  kind: 'reaction' | 'saved' | 'vote',
  update: OptimisticUpdate<Post, Failure>,
) {
  const result = await locate(PostStore).update(postId, kind, update);
  // Also after a failure: the back end may have made the change anyway. A failed reload is ignored.
  if (successOrNull(result) !== 'superseded') void loadPost(postId);
  return result;
}
