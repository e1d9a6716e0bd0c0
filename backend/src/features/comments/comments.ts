import { type Circle, holdsBlacklistedWord, rightsIn } from '../../data/circles.ts';
import { addComment, type Comment, countComments } from '../../data/comments.ts';
import { partyType } from '../../data/notifications.ts';
import { openPostFor, type Post, postFor } from '../../data/posts.ts';
import { countReactions, react } from '../../data/reactions.ts';
import type { Context } from '../../graphql/Context.ts';
import { done, type Feature } from '../../graphql/feature.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { found, Refusal } from '../../refusal.ts';
import { notify } from '../notifications/notifications.ts';
import { partyOfPost, reactionOf } from '../posts/posts.ts';

interface NewComment {
  postId: string;
  parentId: string;
  text: string;
  attachmentIds?: string[] | null;
}

/** A comment with its post and circle, for those who may see them. */
function placeOf({ data, viewerId }: Context, id: string) {
  const comment = found(data.comments.get(id), 'comment');
  const post = postFor(data, data.posts.get(comment.postId), viewerId);
  return { comment, post, circle: data.circles.get(post.circleId) };
}

function checkCommenting(circle: Circle | undefined, writerId: string, text: string) {
  if (!circle) return;
  if (circle.banned.has(writerId)) throw new Refusal('PermissionDenied', 'banned from this circle');
  const isDirector = circle.members.get(writerId)?.role === 'DIRECTOR';
  if (circle.switchedOff.has('Comments') && !isDirector)
    throw new Refusal('PermissionDenied', 'comments are switched off here');
  if (holdsBlacklistedWord(circle, text))
    throw new Refusal('FailedPrecondition', 'the comment holds a blacklisted word');
}

function tellAbout(
  { services, viewer }: Context,
  receiverId: string,
  comment: Comment,
  post: Post,
  news: { action: string; message: string; setting: string },
) {
  const subSource = { id: comment.id, type: partyType.comment, name: '', avatar: '' };
  notify(services, { ...news, fromId: viewer.id, receiverId, source: partyOfPost(post), subSource });
}

/** Pinning is for those who moderate the post's circle; a profile has no such people. */
function pinnable(context: Context, id: string) {
  const { comment, post, circle } = placeOf(context, id);
  const role = circle?.members.get(context.viewerId)?.role;
  if (role !== 'DIRECTOR' && role !== 'MODERATOR')
    throw new Refusal('PermissionDenied', 'only moderators pin comments');
  return { comment, post };
}

export const comments: Feature = {
  queries: {
    getComments(
      args: { data: { postId: string; parentId?: string | null; cursor: Cursor } },
      { data, viewerId },
    ) {
      const post = postFor(data, data.posts.get(args.data.postId), viewerId);
      const parent = args.data.parentId ? data.comments.get(args.data.parentId) : undefined;
      if (args.data.parentId && parent?.postId !== post.id)
        throw new Refusal('NotFound', 'the post has no such comment');
      return pageOf(parent?.replies ?? post.comments, args.data.cursor);
    },

    getComment: ({ id }: { id: string }, context) => placeOf(context, id).comment,

    getPinnedComments({ postId }: { postId: string }, { data, viewerId }) {
      const { pinnedCommentId } = postFor(data, data.posts.get(postId), viewerId);
      return pinnedCommentId ? [data.comments.get(pinnedCommentId)] : [];
    },
  },

  mutations: {
    createComment(args: { data: NewComment }, context) {
      const { data, viewer } = context;
      const { postId, parentId, text } = args.data;
      const attachmentIds = args.data.attachmentIds ?? [];
      const post = openPostFor(data, postId, viewer.id);
      if (parentId && data.comments.get(parentId)?.postId !== post.id)
        throw new Refusal('NotFound', 'the answered comment is not on this post');
      checkCommenting(data.circles.get(post.circleId), viewer.id, text);
      if (
        attachmentIds.length > 2 ||
        attachmentIds.some((id) => data.attachments.get(id)?.ownerId !== viewer.id)
      )
        throw new Refusal('InvalidArgument', 'at most two pictures, uploaded by their sender');
      if (!text.trim() && !attachmentIds.length) throw new Refusal('InvalidArgument', 'the comment is empty');
      const comment = addComment(data, { postId, parentId, authorId: viewer.id, text, attachmentIds });
      tellAbout(context, post.authorId, comment, post, {
        action: 'post_comment',
        message: `${viewer.username} commented on your post`,
        setting: 'comments',
      });
      return comment;
    },

    reactToComment({ commentId, reaction }: { commentId: string; reaction: string }, context) {
      const { comment, post } = placeOf(context, commentId);
      if (react(comment.reactions, context.viewerId, reaction) && comment.deletedAt === null)
        tellAbout(context, comment.authorId, comment, post, {
          action: 'comment_reaction',
          message: `${context.viewer.username} reacted to your comment`,
          setting: 'commentLikes',
        });
      return done;
    },

    unreactToComment({ commentId }: { commentId: string }, context) {
      react(placeOf(context, commentId).comment.reactions, context.viewerId, undefined);
      return done;
    },

    pinComment({ commentId }: { commentId: string }, context) {
      const { comment, post } = pinnable(context, commentId);
      if (comment.deletedAt !== null) throw new Refusal('FailedPrecondition', 'the comment is deleted');
      post.pinnedCommentId = comment.id;
      return done;
    },

    unpinComment({ commentId }: { commentId: string }, context) {
      const { comment, post } = pinnable(context, commentId);
      if (post.pinnedCommentId === comment.id) post.pinnedCommentId = '';
      return done;
    },

    deleteComment({ data: { id } }: { data: { id: string } }, context) {
      const { comment, post, circle } = placeOf(context, id);
      const isOwn = comment.authorId === context.viewerId;
      if (!isOwn && !(circle && rightsIn(circle, context.viewerId).canManageComments))
        throw new Refusal('PermissionDenied', 'not your comment');
      comment.deletedAt ??= context.data.now();
      if (post.pinnedCommentId === comment.id) post.pinnedCommentId = '';
      return done;
    },
  },

  types: {
    Comment: {
      author: ({ authorId }: Comment, _, { data }) => data.people.get(authorId),
      post: ({ postId }: Comment, _, { data }) => data.posts.get(postId),
      repliesCount: ({ replies }: Comment) => countComments(replies),
      reactions: ({ reactions }: Comment) => countReactions(reactions),
      iReacted: ({ reactions }: Comment, _, { viewerId }) => reactions.by.has(viewerId),
      context: ({ reactions }: Comment, _, { viewerId }) => ({ reaction: reactionOf(reactions, viewerId) }),
      attachments: ({ attachmentIds }: Comment, _, { data }) =>
        attachmentIds.map((id) => data.attachments.get(id)),
      repliesConnection: ({ replies }: Comment, { cursor }: { cursor: Cursor }) => pageOf(replies, cursor),
    },
  },
};
