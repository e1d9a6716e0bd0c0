import { failureOf } from '../../../core/failure';
import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { readObject, readText } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { parsePerson, personFields } from '../../../core/session/person';
import { circleFields, parseCircle } from '../domain/circle';

/** Finds users who can be invited to the circle. */
export const searchNonMemberUsers = (circleID: Id, searchQuery: string, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query searchUsersConnection($searchQuery: String!, $circleID: String!, $cursor: CursorInput!) {
        searchUsersConnection(searchQuery: $searchQuery, circleID: $circleID, cursor: $cursor) {
          ${connectionFields(personFields)}
        }
      }`,
      (data) => parseConnection(readObject(data, 'searchUsersConnection'), parsePerson),
      { searchQuery, circleID, cursor },
    ),
    failureOf('SearchNonMemberUsersFailure'),
  );

export const inviteUsersToCircle = (circleId: Id, userIDs: readonly Id[], requestId: Id) =>
  mapFailure(
    runGraphQLRequest(
      `mutation inviteUsersToCirclesMutation($inviteToCircleInput: InviteToCircleInput!) {
        inviteUsersToCircle(inviteToCircleInput: $inviteToCircleInput) { ${circleFields} }
      }`,
      (data) => parseCircle(readObject(data, 'inviteUsersToCircle')),
      { inviteToCircleInput: { circleId, userIDs } },
      { requestId },
    ),
    failureOf('InviteUserToCircleFailure'),
  );

export const banUserInCircle = (circleId: Id, userId: Id) =>
  mapFailure(
    runGraphQLRequest(
      `mutation($circleId: ID!, $userId: ID!) {
        banUserInCircle(banUserInput: { userId: $userId, circleId: $circleId }) { userId }
      }`,
      (data): Id => readText(readObject(data, 'banUserInCircle'), 'userId'),
      { circleId, userId },
    ),
    failureOf('BanUserFailure'),
  );

export const unbanUserInCircle = (circleId: Id, userId: Id) =>
  mapFailure(
    runGraphQLRequest(
      `mutation($circleId: ID!, $userId: ID!) {
        unbanUserInCircle(banUserInput: { userId: $userId, circleId: $circleId }) { userId }
      }`,
      (data): Id => readText(readObject(data, 'unbanUserInCircle'), 'userId'),
      { circleId, userId },
    ),
    failureOf('UnbanUserFailure'),
  );
