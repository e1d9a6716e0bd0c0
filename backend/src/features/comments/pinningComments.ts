/*
 * Lets moderators pin a comment to the top of its post and unpin it. The post holds a single
 * pinned id, so pinning replaces the comment that was pinned before. Both mutations go through
 * getPinnableComment, which checks access to the post first and then the role.
 */
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { Refusal } from '../../refusal.ts';
import { getCommentWithPost } from './comments.ts';

/** Refuses unless the viewer moderates the post's circle. Nobody can pin comments on a profile's posts. */
function getPinnableComment(context: Context, id: string) {
  const { comment, post, circle } = getCommentWithPost(context, id);
  const role = circle?.members.get(context.viewerId)?.role;
  if (role !== 'DIRECTOR' && role !== 'MODERATOR')
    throw new Refusal('PermissionDenied', 'only moderators pin comments');
  return { comment, post };
}

export const pinningComments: Resolvers = {
  mutations: {
    pinComment({ commentId }: { commentId: string }, context) {
      const { comment, post } = getPinnableComment(context, commentId);
      // deleteComment unpins what it deletes, and this check keeps a deleted comment from being
      // pinned again.
      if (comment.deletedAt !== null) throw new Refusal('FailedPrecondition', 'the comment is deleted');
      post.pinnedCommentId = comment.id;
      return done;
    },

    unpinComment({ commentId }: { commentId: string }, context) {
      const { comment, post } = getPinnableComment(context, commentId);
      // Unpinning a comment that isn't pinned succeeds and leaves the pinned one alone.
      if (post.pinnedCommentId === comment.id) post.pinnedCommentId = '';
      return done;
    },
  },
};
