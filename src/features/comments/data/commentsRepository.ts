import { failureOf } from '../../../core/failure';
import { failureOrDenialOf } from '../../../core/graphql/GraphQLFailure';
import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObject, readObjects } from '../../../core/json';
import {
  connectionFields,
  parseConnection,
  parseItems,
  type CursorInput,
  type Id,
} from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { reactionCodes, type MyReaction } from '../../posts/domain/reactions';
import { commentFields, parseComment } from '../domain/comment';

/** How many levels of replies a response includes. */
const levelsOfReplies = 4;

const fragment = `fragment comment on Comment { ${commentFields} }`;

const commentFieldsWithReplies = (levels: number): string =>
  levels === 0
    ? '...comment'
    : `...comment repliesConnection(cursor: { id: "", limit: 40, dir: forward }) {
        ${connectionFields(commentFieldsWithReplies(levels - 1))}
      }`;

/** The comments on a post, or with `parentId` the replies to a comment, oldest first. */
export const getComments = (postId: Id, parentId: Id, cursor: CursorInput) =>
  getCommentPage({ postId, parentId, cursor }, levelsOfReplies);

/** Like `getComments`, but only the last ones, without their replies. */
export const getLastComments = (postId: Id, parentId: Id, count: number) =>
  getCommentPage({ postId, parentId, cursor: { id: '', limit: count, dir: 'back' } }, 0);

const getCommentPage = (
  data: { postId: Id; parentId: Id; cursor: Omit<CursorInput, 'dir'> & { dir: 'forward' | 'back' } },
  levels: number,
) =>
  mapFailure(
    runGraphQLQuery(
      `query getComments($postId: ID!, $parentId: String = "", $cursor: CursorInput!) {
        getComments(data: { postId: $postId, parentId: $parentId, cursor: $cursor }) {
          ${connectionFields(commentFieldsWithReplies(levels))}
        }
      } ${fragment}`,
      (response) =>
        parseConnection(readObject(response, 'getComments'), (node) => parseComment(node, data.parentId)),
      { ...data },
    ),
    failureOf('GetCommentsFailure'),
  );

/** The response doesn't include the parent, so the caller passes `parentId`. */
export const getComment = (id: Id, parentId: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query getComment($id: ID!) { getComment(id: $id) { ...comment } } ${fragment}`,
      (response) => parseComment(readObject(response, 'getComment'), parentId),
      { id },
    ),
    failureOf('GetCommentFailure'),
  );

export const getPinnedComments = (postId: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query getPinnedComments($postId: String!) {
        getPinnedComments(postId: $postId) { ${commentFieldsWithReplies(levelsOfReplies)} }
      } ${fragment}`,
      (response) =>
        parseItems(readObjects(response, 'getPinnedComments'), (comment) => parseComment(comment)),
      { postId },
    ),
    failureOf('GetPinnedCommentFailure'),
  );

export const createComment = (postId: Id, parentId: Id, text: string, attachmentIds: readonly Id[]) =>
  mapFailure(
    runGraphQLRequest(
      `mutation createComment($postId: ID!, $parentId: ID!, $text: String!, $attachmentIds: [ID!]) {
        createComment(data: { postId: $postId, parentId: $parentId, text: $text, attachmentIds: $attachmentIds }) {
          ...comment
        }
      } ${fragment}`,
      (response) => parseComment(readObject(response, 'createComment'), parentId),
      { postId, parentId, text, attachmentIds },
    ),
    failureOrDenialOf('CreateCommentFailure'),
  );

/** Replaces an earlier reaction. */
export const reactToComment = (commentId: Id, reaction: MyReaction) =>
  reaction === 'none'
    ? runVoidMutation(
        'UnreactToCommentFailure',
        `mutation unreactToComment($commentId: ID!) { unreactToComment(commentId: $commentId) { success } }`,
        { commentId },
      )
    : runVoidMutation(
        'LikeUnlikeCommentFailure',
        `mutation reactToComment($commentId: ID!, $reaction: String!) {
          reactToComment(commentId: $commentId, reaction: $reaction) { success }
        }`,
        { commentId, reaction: reactionCodes[reaction] },
      );

/** Unpin the previous comment first: only some back ends replace it. */
export const pinComment = (commentId: Id) =>
  runVoidMutation(
    'PinCommentFailure',
    `mutation pinComment($commentId: ID!, $order: Int!) {
      pinComment(commentId: $commentId, order: $order) { success }
    }`,
    { commentId, order: 0 },
  );

export const unpinComment = (commentId: Id) =>
  runVoidMutation(
    'UnpinCommentFailure',
    `mutation unpinComment($commentId: ID!) { unpinComment(commentId: $commentId) { success } }`,
    { commentId },
  );

export const deleteComment = (id: Id) =>
  runVoidMutation(
    'DeleteCommentFailure',
    `mutation deleteComment($params: DeleteCommentInput!) { deleteComment(data: $params) { success } }`,
    { params: { id } },
  );
