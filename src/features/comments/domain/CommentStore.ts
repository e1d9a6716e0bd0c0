import type { Id } from '../../../core/paging';
import { syncOwnAuthorData } from '../../../core/session/syncOwnAuthorData';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { OptimisticStore, type LogicalTime } from '../../../core/state/OptimisticStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { useStoredItem, useStoredPart } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { getComment } from '../data/commentsRepository';
import type { Comment, CommentWithReplies, PlaceInThread } from './comment';

type NewComment = PlaceInThread & { readonly postId: Id };

/** All loaded comments, from threads and from previews in feeds. */
export class CommentStore extends OptimisticStore<Comment> {
  readonly load = (id: Id) => loadIntoStore(() => getComment(id, this.get(id)?.parentId ?? ''), putComment);
  readonly close = syncOwnAuthorData(this);
  /** The last comment written here. Open threads of its post add it. */
  readonly newComment = new ObservableStore<NewComment | undefined>(undefined);

  /** Adds a new comment to open threads, and to the reply counts of all comments above it. */
  publishNewComment(comment: NewComment) {
    for (let ancestor = this.get(comment.parentId); ancestor; ancestor = this.get(ancestor.parentId)) {
      const minCount = ancestor.repliesCount + 1;
      this.confirm(ancestor.id, 'replies', (current) => ({
        ...current,
        repliesCount: Math.max(current.repliesCount, minCount),
      }));
    }
    this.newComment.publish(comment);
  }
}

export const useComment = (id: Id) => useStoredItem(locate(CommentStore), id);

/** The author's username, or "" if the comment was deleted. */
export const useCommentAuthorName = (id: Id) =>
  useStoredPart(locate(CommentStore), id, ({ deleted, author }) => (deleted ? '' : author.username));

/** Stores a comment without its replies, which belong to the `CommentThread`. */
export function putComment({ comment }: CommentWithReplies, requestedAt: LogicalTime): Id {
  const comments = locate(CommentStore);
  // Some responses lack the parent's id, such as those for profiles: keep the known one.
  const parentId = comment.parentId || (comments.get(comment.id)?.parentId ?? '');
  comments.put(comment.id, { ...comment, parentId }, requestedAt);
  return comment.id;
}
