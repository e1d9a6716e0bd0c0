/*
 * Answers queries for comments and resolves the fields of a comment. Access goes through the post:
 * whoever may not read the post gets none of its comments. Text and attachments have a second
 * check, which blanks them but leaves the comment in its thread with its replies and reactions.
 * The mutations fetch their comments with getCommentWithPost too, so they share the first check.
 */
import { authorOf } from '../../data/people.ts';
import { type Comment, countComments } from '../../data/comments.ts';
import { getReadablePost } from '../../data/posts.ts';
import { countReactions } from '../../data/reactions.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { mayReadContent, reactionOf } from '../posts/posts.ts';

/** Returns a comment with its post and circle. Refuses if the viewer may not see the post. */
export function getCommentWithPost({ data, viewerId }: Context, id: string) {
  const comment = requireFound(data.comments.get(id), 'comment');
  const post = getReadablePost(data, data.posts.get(comment.postId), viewerId);
  return { comment, post, circle: data.circles.get(post.circleId) };
}

/**
 * The circle id is undefined if the post isn't found, and mayReadContent then decides without a
 * circle.
 */
const mayReadComment = (context: Context, comment: Comment) =>
  mayReadContent(context, comment, context.data.posts.get(comment.postId)?.circleId);

export const comments: Resolvers = {
  queries: {
    getComments(
      args: { data: { postId: string; parentId?: string | null; cursor: Cursor } },
      { data, viewerId },
    ) {
      const post = getReadablePost(data, data.posts.get(args.data.postId), viewerId);
      const parent = args.data.parentId ? data.comments.get(args.data.parentId) : undefined;
      // Catches an unknown parent as well as one on another post, since undefined never equals the
      // post's id. Without this check, a readable post's id would open threads of posts that the
      // viewer may not see.
      if (args.data.parentId && parent?.postId !== post.id)
        throw new Refusal('NotFound', 'the post has no such comment');
      // Without a parent, the page holds the top-level comments. A parent without replies gives an
      // empty page, because an empty array doesn't fall through.
      return pageOf(parent?.replies ?? post.comments, args.data.cursor);
    },

    getComment: ({ id }: { id: string }, context) => getCommentWithPost(context, id).comment,

    getPinnedComments({ postId }: { postId: string }, { data, viewerId }) {
      const { pinnedCommentId } = getReadablePost(data, data.posts.get(postId), viewerId);
      // The answer is a list although a post holds one pinned id at most. An empty id means that
      // nothing is pinned.
      return pinnedCommentId ? [data.comments.get(pinnedCommentId)] : [];
    },
  },

  types: {
    Comment: {
      author: ({ authorId }: Comment, _, { data }) => authorOf(data, authorId),
      post: ({ postId }: Comment, _, { data }) => data.posts.get(postId),
      // Counts the replies on all levels below, while repliesConnection lists the direct ones
      // only.
      repliesCount: ({ replies }: Comment) => countComments(replies),
      reactions: ({ reactions }: Comment) => countReactions(reactions),
      iReacted: ({ reactions }: Comment, _, { viewerId }) => reactions.byPerson.has(viewerId),
      context: ({ reactions }: Comment, _, { viewerId }) => ({ reaction: reactionOf(reactions, viewerId) }),
      text: (comment: Comment, _, context) => (mayReadComment(context, comment) ? comment.text : ''),
      attachmentIds: (comment: Comment, _, context) =>
        mayReadComment(context, comment) ? comment.attachmentIds : [],
      attachments: (comment: Comment, _, context) =>
        mayReadComment(context, comment)
          ? comment.attachmentIds.map((id) => context.data.attachments.get(id))
          : [],
      repliesConnection: ({ replies }: Comment, { cursor }: { cursor: Cursor }) => pageOf(replies, cursor),
    },
  },
};
