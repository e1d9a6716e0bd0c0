import type { Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { momentOfAsking } from '../../../core/state/OptimisticStore';
import { getPost } from '../data/postsRepository';
import { keepPost } from './PostStore';

/** Reads a post, or reads it anew for all who show it. Takes the short id of a link as well; answers the full one. */
export function loadPost(idOrShortId: Id) {
  const askedAt = momentOfAsking();
  return mapSuccess(getPost(idOrShortId), (answer) => keepPost(answer, askedAt));
}
