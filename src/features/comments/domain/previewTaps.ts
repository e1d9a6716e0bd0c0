import { logTap, trackAnalyticsEvent } from '../../../core/analytics/events';
import type { Post } from '../../posts/domain/post';
import {
  homeFeedProperties,
  postProperties,
  shortIdOf,
  trackPostButton,
} from '../../posts/domain/postEvents';
import type { Comment } from './comment';
import { tapCommentReaction } from './tapCommentReaction';

/** Likes a comment in the preview below a post, or removes the like. */
export function tapPreviewHeart(post: Post, comment: Comment) {
  trackAnalyticsEvent('Comment Action', {
    // Describes the state before the tap: "disliked" means only "not liked".
    action: comment.reactions.mine === 'like' ? 'liked' : 'disliked',
    ...homeFeedProperties,
    ...postProperties(post),
    short_id: shortIdOf(post),
  });
  return tapCommentReaction(comment, 'like');
}

export function trackPreviewReply(post: Post, { author }: Comment) {
  logTap('post_comments_reply_button');
  trackPostButton('reply_comment_from_feed', { attribution: author.id, ...postProperties(post) });
}

/** Tracks that the user closed the reply page without posting. */
export const trackPreviewReplyCancelled = (post: Post) =>
  trackPostButton('cancel_reply_comment_from_feed', postProperties(post));
