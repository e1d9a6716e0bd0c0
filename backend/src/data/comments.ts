/*
 * Keeps comments as a tree under their post and also in one flat map by id, with both holding the
 * same object, so a change made through either shows in both.
 */
import { randomUUID } from 'node:crypto';
import type { Data } from './data.ts';
import type { Reactions } from './reactions.ts';

export interface Comment {
  id: string;
  postId: string;
  /** "" for a comment on the post itself. */
  parentId: string;
  authorId: string;
  text: string;
  createdAt: string;
  deletedAt: string | null;
  attachmentIds: string[];
  reactions: Reactions;
  /** Oldest first. */
  replies: Comment[];
}

/** Counts comments on all levels, including deleted ones, which stay in the thread. */
export const countComments = (comments: readonly Comment[]): number =>
  comments.reduce((sum, { replies }) => sum + 1 + countComments(replies), 0);

export function addComment(
  data: Data,
  fields: Pick<Comment, 'postId' | 'parentId' | 'authorId' | 'text'> & Partial<Comment>,
): Comment {
  const comment: Comment = {
    id: randomUUID(),
    createdAt: data.now(),
    deletedAt: null,
    attachmentIds: [],
    reactions: { byPerson: new Map(), anonymousReactions: {} },
    replies: [],
    ...fields,
  };
  data.comments.set(comment.id, comment);
  // If no comment has this parentId, the new one joins the post's top level; if the post is
  // missing too, only the map holds it.
  const siblings = data.comments.get(comment.parentId)?.replies ?? data.posts.get(comment.postId)?.comments;
  // Appends without comparing createdAt, so callers must add siblings oldest first.
  siblings?.push(comment);
  return comment;
}
