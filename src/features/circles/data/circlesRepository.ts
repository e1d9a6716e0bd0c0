import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { circleFields, parseCircle } from '../domain/circle';

export const getCircle = (circleId: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query getCircleById($circleId: ID!) {
        getCircleById(getCircleByIdInput: { circleId: $circleId }) { ${circleFields} }
      }`,
      (data) => parseCircle(readObject(data, 'getCircleById')),
      { circleId },
    ),
    failureOf('GetCircleDetailsFailure'),
  );

export const getCircleByName = (name: string) =>
  mapFailure(
    runGraphQLQuery(
      `query getCircleByName($name: String!) {
        getCircleByName(getCircleByNameInput: { name: $name }) { ${circleFields} }
      }`,
      (data) => parseCircle(readObject(data, 'getCircleByName')),
      { name },
    ),
    failureOf('GetCircleByNameFailure'),
  );

export const joinCircles = (circleIds: readonly Id[]) =>
  runVoidMutation(
    'JoinCircleFailure',
    `mutation joinCircles($circleIds: [ID!]!) {
      joinCircles(joinCircleInput: { circleIds: $circleIds }) { success }
    }`,
    { circleIds },
  );

export const leaveCircles = (circleIds: readonly Id[]) =>
  runVoidMutation(
    'LeaveCircleFailure',
    `mutation leaveCircles($circleIds: [ID!]!) {
      leaveCircles(joinCircleInput: { circleIds: $circleIds }) { success }
    }`,
    { circleIds },
  );

export const viewCircle = (circleId: Id) =>
  runVoidMutation(
    'ViewCircleFailure',
    `mutation viewCircle($circleId: ID!) { viewCircle(circleId: $circleId) { success } }`,
    { circleId },
  );

/** Last viewed first. */
export const getLastViewedCircles = (cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query getLastViewedCircles($cursor: CursorInput!) {
        getLastViewedCircles(cursor: $cursor) { ${connectionFields(circleFields)} }
      }`,
      (data) => parseConnection(readObject(data, 'getLastViewedCircles'), parseCircle),
      { cursor },
    ),
    failureOf('GetLastUsedCirclesFailure'),
  );

/** The circles that the signed-in user has joined. */
export const getUserCircles = (cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query getUserCircles($getUserCircles: GetUserCirclesRequest!) {
        getUserCircles(getUserCircles: $getUserCircles) { ${connectionFields(circleFields)} }
      }`,
      (data) => parseConnection(readObject(data, 'getUserCircles'), parseCircle),
      { getUserCircles: { cursor } },
    ),
    failureOf('GetCirclesFailure'),
  );

/** Finds circles by a part of their name or description. */
export const searchCircles = (searchQuery: string, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query circlesConnection($searchQuery: String, $cursor: CursorInput!) {
        circlesConnection(searchQuery: $searchQuery, cursor: $cursor) { ${connectionFields(circleFields)} }
      }`,
      (data) => parseConnection(readObject(data, 'circlesConnection'), parseCircle),
      { searchQuery, cursor },
    ),
    failureOf('SearchCirclesFailure'),
  );

/** Circles that suit the purpose `kind`, and those that the signed-in user last posted in. */
export const getRecommendedCircles = (
  kind: 'CreatingPost' | 'LaunchingPod' | 'EnablingPod',
  search: string,
  cursor: CursorInput,
  podId: Id = '',
) =>
  mapFailure(
    runGraphQLQuery(
      `query($input: GetRecommendedCirclesInput!) {
        getRecommendedCircles(input: $input) {
          ${connectionFields(circleFields)}
          postedTo { ${connectionFields(circleFields)} }
        }
      }`,
      (data) => {
        const recommended = readObject(data, 'getRecommendedCircles');
        return {
          recommended: parseConnection(recommended, parseCircle),
          postedTo: parseConnection(readObject(recommended, 'postedTo'), parseCircle),
        };
      },
      { input: { kind, search, cursor, context: { appId: podId } } },
    ),
    failureOf('GetRecommendedCirclesFailure'),
  );
