/*
 * Creates and deletes comments and sets reactions to them. A new comment passes all its checks
 * before it is stored, so a refusal changes nothing, and the notification comes last because it
 * needs the comment's id. Reactions and deletions start from getCommentWithPost, which refuses if
 * the viewer can't see the post. Deleting only marks a comment, so its replies keep their parent.
 */
import { type Circle, containsBlacklistedWord, isBanned, rightsIn } from '../../data/circles.ts';
import { addComment, type Comment } from '../../data/comments.ts';
import type { Data } from '../../data/data.ts';
import { type NotificationKind, partyType } from '../../data/notifications.ts';
import { getUndeletedPost, type Post } from '../../data/posts.ts';
import { setReaction } from '../../data/reactions.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { Refusal } from '../../refusal.ts';
import { notify } from '../notifications/notifications.ts';
import { notificationPartyForPost } from '../posts/posts.ts';
import { getCommentWithPost } from './comments.ts';

interface NewComment {
  postId: string;
  parentId: string;
  text: string;
  attachmentIds?: string[] | null;
}

function checkMayComment(data: Data, circle: Circle | undefined, writerId: string, text: string) {
  // A post outside a circle has no bans, switches or blacklist to check.
  if (!circle) return;
  if (isBanned(data, circle, writerId)) throw new Refusal('PermissionDenied', 'banned from this circle');
  const isDirector = circle.members.get(writerId)?.role === 'DIRECTOR';
  // The director is exempt from this switch only. The ban and the blacklist apply to the director
  // too.
  if (circle.disabledOptions.has('Comments') && !isDirector)
    throw new Refusal('PermissionDenied', 'comments are switched off here');
  if (containsBlacklistedWord(circle, text))
    throw new Refusal('FailedPrecondition', 'the comment holds a blacklisted word');
}

function notifyAuthor(
  { services, viewer }: Context,
  receiverId: string,
  comment: Comment,
  post: Post,
  notification: NotificationKind & { message: string },
) {
  // The notification's source is the post, and the comment is named below it, so both can be found
  // from the notification.
  const subSource = { id: comment.id, type: partyType.comment, name: '', avatar: '' };
  notify(services, {
    ...notification,
    fromId: viewer.id,
    receiverId,
    source: notificationPartyForPost(post),
    subSource,
  });
}

/** Marks a comment as deleted. It stays in its thread, without its text. */
export function deleteComment(data: Data, comment: Comment) {
  // A second deletion keeps the time of the first.
  comment.deletedAt ??= data.now();
  const post = data.posts.get(comment.postId)!;
  // Without this, the post would go on showing the deleted comment as pinned.
  if (post.pinnedCommentId === comment.id) post.pinnedCommentId = '';
}

/** Creating comments, reacting to them, and deleting them. */
export const writingComments: Resolvers = {
  mutations: {
    createComment(args: { data: NewComment }, context) {
      const { data, viewer } = context;
      const { postId, parentId, text } = args.data;
      const attachmentIds = args.data.attachmentIds ?? [];
      const post = getUndeletedPost(data, postId, viewer.id);
      // An empty parentId makes a top-level comment. An unknown parent fails here too, as
      // undefined differs from the post's id.
      if (parentId && data.comments.get(parentId)?.postId !== post.id)
        throw new Refusal('NotFound', 'the parent comment is not on this post');
      checkMayComment(data, data.circles.get(post.circleId), viewer.id, text);
      // An id without an attachment has no owner and is refused like somebody else's picture.
      if (
        attachmentIds.length > 2 ||
        attachmentIds.some((id) => data.attachments.get(id)?.ownerId !== viewer.id)
      )
        throw new Refusal('InvalidArgument', 'at most two pictures, uploaded by their sender');
      // Blank text is fine with a picture, so the attachments are counted here as well.
      if (!text.trim() && !attachmentIds.length) throw new Refusal('InvalidArgument', 'the comment is empty');
      const comment = addComment(data, { postId, parentId, authorId: viewer.id, text, attachmentIds });
      notifyAuthor(context, post.authorId, comment, post, {
        action: 'post_comment',
        message: `${viewer.username} commented on your post`,
        setting: 'comments',
      });
      return comment;
    },

    reactToComment({ commentId, reaction }: { commentId: string; reaction: string }, context) {
      const { comment, post } = getCommentWithPost(context, commentId);
      // The author hears of a reaction only if setReaction reports success and the comment isn't
      // deleted. On a deleted comment the reaction is still set, but silently.
      if (setReaction(comment.reactions, context.viewerId, reaction) && comment.deletedAt === null)
        notifyAuthor(context, comment.authorId, comment, post, {
          action: 'comment_reaction',
          message: `${context.viewer.username} reacted to your comment`,
          setting: 'commentLikes',
        });
      return done;
    },

    unreactToComment({ commentId }: { commentId: string }, context) {
      // Passing undefined as the reaction takes the viewer's reaction away, and nobody is
      // notified.
      setReaction(getCommentWithPost(context, commentId).comment.reactions, context.viewerId, undefined);
      return done;
    },

    deleteComment({ data: { id } }: { data: { id: string } }, context) {
      const { comment, circle } = getCommentWithPost(context, id);
      const isOwn = comment.authorId === context.viewerId;
      // Outside a circle there are no rights to manage comments, so only the comment's author can
      // delete it there.
      if (!isOwn && !(circle && rightsIn(circle, context.viewerId).canManageComments))
        throw new Refusal('PermissionDenied', 'not your comment');
      // This calls the function above and not the mutation of the same name, because a method's
      // name isn't a variable inside it.
      deleteComment(context.data, comment);
      return done;
    },
  },
};
