import type { Id } from '../../../core/paging';
import { followMyFace } from '../../../core/session/followMyFace';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { OptimisticStore, type Moment } from '../../../core/state/OptimisticStore';
import { putAnswer } from '../../../core/state/putAnswer';
import { useStoredItem, useStoredPart } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { getComment } from '../data/commentsRepository';
import type { Comment, CommentAnswer, PlaceInThread } from './comment';

type WrittenComment = PlaceInThread & { readonly postId: Id };

/** Every comment that a page holds: in a thread, or under its post in a feed. */
export class CommentStore extends OptimisticStore<Comment> {
  readonly load = (id: Id) => putAnswer(() => getComment(id, this.get(id)?.parentId ?? ''), putComment);
  readonly close = followMyFace(this);
  /** The comment that was written here last: whoever shows the thread of its post takes it in. */
  readonly written = new ObservableStore<WrittenComment | undefined>(undefined);

  /** Counts it with all that it answers. */
  tellWritten(comment: WrittenComment) {
    for (let above = this.get(comment.parentId); above; above = this.get(above.parentId)) {
      const atLeast = above.repliesCount + 1;
      this.confirm(above.id, 'replies', (now) => ({
        ...now,
        repliesCount: Math.max(now.repliesCount, atLeast),
      }));
    }
    this.written.publish(comment);
  }
}

export const useComment = (id: Id) => useStoredItem(locate(CommentStore), id);

/** Who wrote a comment, and "" once that was deleted. */
export const useNameOnComment = (id: Id) =>
  useStoredPart(locate(CommentStore), id, ({ deleted, author }) => (deleted ? '' : author.username));

/** Without its replies: how those hang together is for the thread to know. */
export function putComment({ comment }: CommentAnswer, askedAt: Moment): Id {
  const comments = locate(CommentStore);
  // A list of somebody's comments doesn't tell what they answer.
  const parentId = comment.parentId || (comments.get(comment.id)?.parentId ?? '');
  comments.put(comment.id, { ...comment, parentId }, askedAt);
  return comment.id;
}
