import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObject } from '../../../core/json';
import type { Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { linkMetadataFields, parseLinkMetadata, parsePost, postFields } from '../domain/parsePost';
import { reactionCodes, type MyReaction } from '../domain/reactions';

/** The minimum length of a full post id. Shorter ids are the short ids from links. */
const minFullIdLength = 26;

export const getPost = (id: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query getPost($postId: String, $shortId: String) {
        getPost(postId: $postId, shortId: $shortId) { ${postFields} }
      }`,
      (data) => parsePost(readObject(data, 'getPost')),
      id.length < minFullIdLength ? { shortId: id } : { postId: id },
    ),
    failureOf('GetPostByIdFailure'),
  );

/** Replaces the user's earlier reaction, if there is one. */
export const reactToPost = (postId: Id, reaction: MyReaction) =>
  reaction === 'none'
    ? runVoidMutation(
        'UnreactToPostFailure',
        `mutation unreactToPost($postId: String!) { unreactToPost(postId: $postId) { success } }`,
        { postId },
      )
    : runVoidMutation(
        'LikeUnlikePostFailure',
        `mutation reactToPost($postId: String!, $reaction: String!) {
          reactToPost(postId: $postId, reaction: $reaction) { success }
        }`,
        { postId, reaction: reactionCodes[reaction] },
      );

export const savePostStatus = (postId: Id, saveStatus: boolean) =>
  runVoidMutation(
    'SavePostToCollectionFailure',
    `mutation savePostStatus($postId: ID!, $saveStatus: Boolean!) {
      savePostStatus(postId: $postId, saveStatus: $saveStatus) { success }
    }`,
    { postId, saveStatus },
  );

export const voteInPoll = (postId: Id, variantId: Id) =>
  runVoidMutation(
    'VoteInPollFailure',
    `mutation voteInPoll($variantId: ID!, $postId: ID!) {
      voteInPoll(data: { variantId: $variantId, postId: $postId }) { success }
    }`,
    { postId, variantId },
  );

export const sharePost = (postId: Id) =>
  runVoidMutation(
    'SharePostFailure',
    `mutation sharePost($postId: ID!) { sharePost(postId: $postId) { success } }`,
    { postId },
  );

export const deletePosts = (ids: readonly Id[]) =>
  runVoidMutation(
    'DeletePostsFailure',
    `mutation deletePosts($ids: [String!]!) { deletePosts(data: { ids: $ids }) { success } }`,
    { ids },
  );

export const viewPost = (postId: Id) =>
  runVoidMutation(
    'ViewPostFailure',
    `mutation viewPost($postId: ID!) { viewPost(id: $postId) { success } }`,
    { postId },
  );

export const savePostScreenTime = (postID: Id, milliseconds: number, kind: 'content' | 'comments') =>
  runVoidMutation(
    'SavePostScreenTimeFailure',
    `mutation savePostScreenTime($postID: ID!, $duration: Int!, $kind: PostScreenTimeKind) {
      savePostScreenTime(postID: $postID, duration: $duration, kind: $kind) { success }
    }`,
    { postID, duration: milliseconds, kind },
  );

export const getLinkMetadata = (link: string) =>
  mapFailure(
    runGraphQLQuery(
      `query linkMetaData($link: String!) {
        linkMetaData(link: $link) { data { ${linkMetadataFields} } }
      }`,
      (data) => {
        const metadata = parseLinkMetadata(readObject(readObject(data, 'linkMetaData'), 'data'));
        if (!Object.values(metadata).some(Boolean)) throw new Error('the link has no metadata');
        return metadata;
      },
      { link },
    ),
    failureOf('GetLinkMetadataFailure'),
  );
