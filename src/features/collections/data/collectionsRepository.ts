import { failureOf } from '../../../core/failure';
import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { parsePost, postFields } from '../../posts/domain/parsePost';
import { collectionFields, newCollectionFields, parseCollection } from '../domain/collection';

/** Creates a public collection. The app doesn't offer private ones. */
export const createCollection = (title: string) =>
  mapFailure(
    runGraphQLRequest(
      `mutation createCollection($createCollectionInput: CreateCollectionInput!) {
        createCollection(collection: $createCollectionInput) { ${newCollectionFields} }
      }`,
      (data) => parseCollection(readObject(data, 'createCollection')),
      { createCollectionInput: { title, description: '', isPublic: true } },
      // The back end rejects some names, which is shown to the user.
      { expectedRefusal: 'InvalidArgument' },
    ),
    failureOf('CreateCollectionFailure'),
  );

export const addPostToCollection = (collectionId: Id, postId: Id) =>
  runVoidMutation(
    'AddPostToCollectionFailure',
    `mutation addPostToCollection($collectionId: ID!, $postId: ID!) {
      addPostToCollection(collectionId: $collectionId, postId: $postId) { success }
    }`,
    { postId, collectionId },
  );

/** With `returnSavedPostsCollection`, the user's own list starts with "general", which contains all saved posts. */
export const getCollections = (userId: Id, cursor: CursorInput, returnSavedPostsCollection: boolean) =>
  mapFailure(
    runGraphQLQuery(
      `query ($userId: ID!, $cursor: CursorInput!, $withPreviewPosts: Boolean!, $returnSavedPostsCollection: Boolean!) {
        collectionsConnection(
          userId: $userId
          cursor: $cursor
          withPreviewPosts: $withPreviewPosts
          returnSavedPostsCollection: $returnSavedPostsCollection
        ) { ${connectionFields(collectionFields)} }
      }`,
      (data) => parseConnection(readObject(data, 'collectionsConnection'), parseCollection),
      { userId, cursor, withPreviewPosts: true, returnSavedPostsCollection },
    ),
    failureOf('GetCollectionsFailure'),
  );

export const getCollectionPosts = (collectionId: Id, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query ($collectionId: ID!, $cursor: CursorInput!) {
        collectionPostsConnection(collectionId: $collectionId, cursor: $cursor) { ${connectionFields(postFields)} }
      }`,
      (data) => parseConnection(readObject(data, 'collectionPostsConnection'), parsePost),
      { collectionId, cursor },
    ),
    failureOf('GetPostsInCollectionFailure'),
  );

/** Also removes them from the user's saved posts. */
export const deletePostsFromCollection = (collectionId: Id, postIds: readonly Id[]) =>
  runVoidMutation(
    'RemoveCollectionPostsFailure',
    `mutation deletePostsFromCollection($collectionId: ID!, $postIds: [ID!], $unsave: Boolean!) {
      deletePostsFromCollection(collectionId: $collectionId, postIds: $postIds, unsave: $unsave) { success }
    }`,
    { postIds, collectionId, unsave: true },
  );

export const deleteCollection = (collectionId: Id) =>
  runVoidMutation(
    'DeleteCollectionFailure',
    `mutation deleteCollection($collectionId: ID!) { deleteCollection(collectionId: $collectionId) { success } }`,
    { collectionId },
  );
