import type { Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { momentOfAsking } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { getLastComments } from '../data/commentsRepository';
import { CommentStore } from './CommentStore';

/** Reads the last comments on a post; answers their ids, the newest first. */
export function loadLastComments(postId: Id, count: number) {
  const askedAt = momentOfAsking();
  return mapSuccess(getLastComments(postId, count), ({ items }) =>
    items.toReversed().map(({ comment }) => {
      locate(CommentStore).put(comment.id, comment, askedAt);
      return comment.id;
    }),
  );
}
