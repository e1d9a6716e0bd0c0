import { failureOf } from '../../../core/failure';
import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObject, readObjects, readText } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { parsePod, parsePodTag, podSelectionFields } from '../domain/pod';

export type AppOrder = 'ByScore' | 'ByCreatedAt';

interface PodSearch {
  readonly nameStartsWith?: string;
  /** Finds pods with any of these tags; all pods if empty. */
  readonly tagIds?: readonly Id[];
  readonly orderBy: AppOrder;
}

export const searchPods = ({ nameStartsWith = '', tagIds = [], orderBy }: PodSearch, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query ($cursor: CursorInput, $nameStartsWith: String!, $tagIds: [ID!], $orderBy: AppOrder!) {
        searchApps(search: { cursor: $cursor, nameStartsWith: $nameStartsWith, tagIds: $tagIds, orderBy: $orderBy }) {
          ${connectionFields(podSelectionFields)}
        }
      }`,
      (data) => parseConnection(readObject(data, 'searchApps'), parsePod),
      { cursor, nameStartsWith, tagIds, orderBy },
    ),
    failureOf('SearchPodsFailure'),
  );

/** All tags that pods can be filtered by. */
export const getPodTags = () =>
  mapFailure(
    runGraphQLQuery(
      'query ($ids: [ID!]!) { getAppTags(ids: $ids) { id name } }',
      (data) => readObjects(data, 'getAppTags').map(parsePodTag),
      { ids: [] },
    ),
    failureOf('GetPodsTagsFailure'),
  );

/** The pods that run in the most circles. The list contains a pod once for each of its circles. */
export const getCirclePods = (cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query ($circleId: ID!, $cursor: CursorInput!) {
        circleApps(input: { circleId: $circleId, cursor: $cursor }) {
          ${connectionFields(`app { ${podSelectionFields} }`)}
        }
      }`,
      (data) => parseConnection(readObject(data, 'circleApps'), (node) => parsePod(readObject(node, 'app'))),
      { circleId: '', cursor },
    ),
    failureOf('GetPodsFailure'),
  );

export const getTrendingPods = (cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query ($cursor: CursorInput) {
        getTrendingApps(in: { cursor: $cursor }) { ${connectionFields(podSelectionFields)} }
      }`,
      (data) => parseConnection(readObject(data, 'getTrendingApps'), parsePod),
      { cursor },
    ),
    failureOf('GetTrendingPodsFailure'),
  );

export const savePod = (appID: Id) =>
  runVoidMutation('SavePodFailure', 'mutation ($appID: ID!) { saveApp(appID: $appID) { success } }', {
    appID,
  });

export const changeVote = (appID: Id, isUpvoted: boolean) =>
  runVoidMutation(
    isUpvoted ? 'VotePodFailure' : 'UnVotePodFailure',
    `mutation ($appID: ID!) { ${isUpvoted ? 'upvoteApp' : 'unupvoteApp'}(appID: $appID) { success } }`,
    { appID },
  );

export const enablePod = (podId: Id, circleId: Id) =>
  runVoidMutation(
    'EnablePodInCircleFailure',
    `mutation ($podId: ID!, $circleId: ID!) {
      enableApp(input: { appId: $podId, circleId: $circleId }) { success }
    }`,
    { podId, circleId },
  );

/** Returns a secret token for one launch, with which the pod can identify the user. */
export const generateUserScopedPodToken = (appID: Id) =>
  mapFailure(
    runGraphQLRequest(
      'mutation ($appID: ID!) { generateUserScopedAppToken(appID: $appID) { tokenID jwtToken } }',
      (data) => readText(readObject(data, 'generateUserScopedAppToken'), 'jwtToken'),
      { appID },
    ),
    failureOf('GetUserScopedPodTokenFailure'),
  );
