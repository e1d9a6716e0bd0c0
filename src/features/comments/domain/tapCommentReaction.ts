import { logTap, trackAnalyticsEvent } from '../../../core/analytics/events';
import type { OperationFailure } from '../../../core/failure';
import type { Result } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { withReaction, type MyReaction, type Reaction } from '../../posts/domain/reactions';
import * as repository from '../data/commentsRepository';
import type { Comment } from './comment';
import { CommentStore } from './CommentStore';

const eventNames = { like: 'Comment Liked', dislike: 'Comment Disliked' } as const;

/** Likes or dislikes a comment. A second tap removes the reaction. */
export function tapCommentReaction({ id, reactions }: Comment, reaction: Reaction) {
  const isAdding = reactions.mine !== reaction;
  logTap(`post_comments_${reaction}_button`, String(isAdding));
  const mine: MyReaction = isAdding ? reaction : 'none';
  return locate(CommentStore).update(id, 'reaction', {
    apply: (comment) => withReaction(comment, mine),
    send: (): Promise<Result<OperationFailure, void>> => repository.reactToComment(id, mine),
    onDone: () => {
      if (mine !== 'none') trackAnalyticsEvent(eventNames[mine], { comment_id: id });
    },
  });
}
