import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObject, readText } from '../../../core/json';
import { parsePage, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';

export const getBlacklistedWords = (circleId: Id, searchQuery: string, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query($circleId: ID!, $cursor: CursorInput!, $searchQuery: String) {
        blwConnection(cursor: $cursor, blwConnectionInput: { circleId: $circleId, searchQuery: $searchQuery }) {
          pageInfo { lastId hasNextPage } edges { word }
        }
      }`,
      (data) => parsePage(readObject(data, 'blwConnection'), (edge) => readText(edge, 'word')),
      { circleId, cursor, searchQuery },
    ),
    failureOf('GetBlacklistedWordsFailure'),
  );

export const addCustomBLWords = (circleId: Id, words: readonly string[]) =>
  runVoidMutation(
    'AddBlacklistedWordsFailure',
    `mutation($circleId: ID!, $words: [String!]!) {
      addCustomBLWords(addCustomBLWordsInput: { circleId: $circleId, words: $words }) { success }
    }`,
    { circleId, words },
  );

export const removeCustomBLWords = (circleId: Id, words: readonly string[]) =>
  runVoidMutation(
    'RemoveBlacklistedWordsFailure',
    `mutation($circleId: ID!, $words: [String!]!) {
      removeCustomBLWords(removeCustomBLWordInput: { circleId: $circleId, words: $words }) { success }
    }`,
    { circleId, words },
  );
