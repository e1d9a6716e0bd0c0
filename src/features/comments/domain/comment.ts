import { readInt, readObject, readObjects, readText, hasField, type JsonObject } from '../../../core/json';
import { listOf, parseConnection, type Id, type PaginatedList } from '../../../core/paging';
import { parsePerson, personFields, type Person } from '../../../core/session/person';
import { parseReactions, type Reactions } from '../../posts/domain/reactions';

export interface Comment {
  readonly id: Id;
  /** The comment that this is a reply to; "" for a top-level comment. */
  readonly parentId: Id;
  readonly author: Person;
  readonly text: string;
  readonly createdAt: string;
  /** A deleted comment stays in the thread, for its replies. */
  readonly deleted: boolean;
  /** The request to delete it is in flight. */
  readonly isBeingDeleted?: boolean;
  readonly reactions: Reactions;
  /** Includes replies to replies. */
  readonly repliesCount: number;
  readonly attachments: readonly { readonly id: Id; readonly url: string }[];
}

/** Enough to find a comment in its thread. */
export type PlaceInThread = Pick<Comment, 'id' | 'parentId'>;

export const commentFields = `id text createdAt deletedAt repliesCount reactions context { reaction }
  author { ${personFields} } attachments { id url }`;

/** Removes the content as well, so that no page can show it. */
export const toDeletedComment = (comment: Comment): Comment => ({
  ...comment,
  deleted: true,
  text: '',
  attachments: [],
});

/** A parsed comment, with the replies that the response includes. */
export interface CommentWithReplies {
  readonly comment: Comment;
  readonly replies: PaginatedList<CommentWithReplies>;
}

export function parseComment(json: JsonObject, parentId: Id = ''): CommentWithReplies {
  const comment = parseCommentWithoutReplies(json, parentId);
  const { id, repliesCount } = comment;
  const replies = hasField(json, 'repliesConnection')
    ? parseConnection(readObject(json, 'repliesConnection'), (reply) => parseComment(reply, id))
    : listOf([]);
  const { pageInfo, items } = replies;
  return {
    comment: typeof json.deletedAt === 'string' ? toDeletedComment(comment) : comment,
    // At the deepest level, the response only counts the replies: mark them as not loaded yet.
    replies:
      items.length === 0 && repliesCount > 0
        ? { items, pageInfo: { ...pageInfo, hasNextPage: true } }
        : replies,
  };
}

/** Parses a comment without its replies. Keeps the text of a deleted one, which only moderators get. */
export function parseCommentWithoutReplies(json: JsonObject, parentId: Id = ''): Comment {
  const id = readText(json, 'id');
  if (!id) throw new Error('a comment without an id');
  return {
    id,
    parentId,
    author: parsePerson(readObject(json, 'author')),
    text: readText(json, 'text'),
    createdAt: readText(json, 'createdAt'),
    deleted: false,
    reactions: parseReactions(
      readText(readObject(json, 'context'), 'reaction'),
      readObject(json, 'reactions'),
    ),
    repliesCount: readInt(json, 'repliesCount'),
    attachments: readObjects(json, 'attachments').map((file) => ({
      id: readText(file, 'id'),
      url: readText(file, 'url'),
    })),
  };
}
