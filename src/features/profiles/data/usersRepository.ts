import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readBool, readInt, readObject, readText, type JsonObject } from '../../../core/json';
import {
  connectionFields,
  parseConnection,
  parsePage,
  type CursorInput,
  type Id,
} from '../../../core/paging';
import { failed, mapFailure } from '../../../core/result';
import { parsePrivateProfile, privateProfileFields } from '../../../core/session/privateProfile';
import { basicPersonFields, parseBasicPerson, parsePerson, personFields } from '../../../core/session/person';
import { followableUserFields, parseFollowableUser } from '../domain/followableUser';

const getUserFailure = failureOf('GetUserFailure');

export const getMyProfile = () =>
  mapFailure(
    runGraphQLQuery(`query myProfile { myProfile { ${privateProfileFields} } }`, (data) => {
      const profile = parsePrivateProfile(readObject(data, 'myProfile'));
      // The app treats a user without an id as signed out.
      if (!profile.user.id) throw new Error('the signed-in user’s profile has no id');
      return profile;
    }),
    failureOf('GetPrivateProfileUsecaseFailure'),
  );

export async function getUser(id: Id) {
  if (!id) return failed(getUserFailure('userId was null'));
  return mapFailure(
    runGraphQLQuery(
      `query user($id: ID!) { user(id: $id) { ${followableUserFields} } }`,
      (data) => parseFollowableUser(readObject(data, 'user')),
      { id },
    ),
    getUserFailure,
  );
}

/** Returns "" if there is no such user. */
export const getUserIdByName = (userName: string) =>
  mapFailure(
    runGraphQLQuery(
      `query profileGetUserIDByName($userName: String!) {
        profileGetUserIDByName(userName: $userName) { userId }
      }`,
      (data) => readText(readObject(data, 'profileGetUserIDByName'), 'userId'),
      { userName },
    ),
    failureOf('GetUserIdByNameFailure'),
  );

/** Suggests users to follow or mention. */
export const getRecommendedUsers = (
  kind: 'FollowDuringOnboardingStep2' | 'ChatMention',
  cursor: CursorInput,
) =>
  mapFailure(
    runGraphQLQuery(
      `query getRecommendedUsers($kind: UserRecommendationKind!, $cursor: CursorInput) {
        getRecommendedUsers(input: { kind: $kind, cursor: $cursor }) { ${connectionFields(basicPersonFields)} }
      }`,
      (data) => parseConnection(readObject(data, 'getRecommendedUsers'), parseBasicPerson),
      { kind, cursor },
    ),
    failureOf('GetRecommendedUsersFailure'),
  );

/** Only reads, but is a mutation in the back end's schema. */
export const getUserStats = (userID: Id) =>
  mapFailure(
    runGraphQLQuery(
      `mutation getUserStats($userID: String!) { getUserStats(userID: $userID) { followers following } }`,
      (data) => {
        const stats = readObject(data, 'getUserStats');
        return { followers: readInt(stats, 'followers'), following: readInt(stats, 'following') };
      },
      { userID },
    ),
    failureOf('GetUserStatsFailure'),
  );

export const changeFollowStatus = (userId: Id, shouldFollow: boolean) =>
  runVoidMutation(
    'FollowUserFailure',
    `mutation changeFollowStatus($userId: ID!, $shouldFollow: Boolean!) {
      changeFollowStatus(userId: $userId, shouldFollow: $shouldFollow) { success }
    }`,
    { userId, shouldFollow },
  );

export const changeBlockStatus = (userId: Id, shouldBlock: boolean) =>
  runVoidMutation(
    shouldBlock ? 'BlockUserFailure' : 'UnblockUserFailure',
    `mutation changeBlockStatus($userId: ID!, $shouldBlock: Boolean!) {
      changeBlockStatus(userId: $userId, shouldBlock: $shouldBlock) { success }
    }`,
    { userId, shouldBlock },
  );

export const sendGlitterBomb = (userId: Id) =>
  runVoidMutation(
    'SendGlitterBombFailure',
    `mutation glitterbombMutation($userId: ID!) { userGlitterBomb(targetUserID: $userId) { success } }`,
    { userId },
  );

const searchResultFields = connectionFields(personFields, 'relations { following }');

const parseSearchResults = (json: JsonObject) =>
  parsePage(json, (edge) => ({
    person: parsePerson(readObject(edge, 'node')),
    isFollowing: readBool(readObject(edge, 'relations'), 'following'),
  }));

/** Finds users by part of their name or username; "" returns all users. */
export const searchUsers = (searchQuery: string, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query usersConnection($searchQuery: String!, $cursor: CursorInput!) {
        usersConnection(searchQuery: $searchQuery, cursor: $cursor) { ${searchResultFields} }
      }`,
      (data) => parseSearchResults(readObject(data, 'usersConnection')),
      { searchQuery, cursor },
    ),
    failureOf('SearchUsersFailure'),
  );

/** Like `searchUsers`, among the followers of a user. */
export const getFollowers = (id: Id, searchQuery: string, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query followersConnection($id: ID!, $searchQuery: String!, $cursor: CursorInput!) {
        followersConnection(userId: $id, searchQuery: $searchQuery, cursor: $cursor) { ${searchResultFields} }
      }`,
      (data) => parseSearchResults(readObject(data, 'followersConnection')),
      { id, searchQuery, cursor },
    ),
    failureOf('GetFollowersFailure'),
  );
