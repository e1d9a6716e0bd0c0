import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readInt, readObject, readObjects, readText, type JsonObject } from '../../../core/json';
import { connectionFields, mapItems, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure, mapSuccess, successOrNull } from '../../../core/result';
import { parsePerson, personFields } from '../../../core/session/person';
import { parseFollowableUser, relationFields } from '../../profiles/domain/followableUser';
import { parseCircleMemberRoles, rolesFields } from '../domain/circleRoles';

interface MembersRequest {
  circleId: Id;
  cursor: CursorInput;
  /** An empty list means all roles. */
  roles: readonly ('MEMBER' | 'MODERATOR' | 'DIRECTOR')[];
  searchQuery: string;
}

/** Profile fields that member lists don't load. `putMember` keeps their known values. */
const omittedProfileFields = { createdAt: '', shareLink: '', coverImage: '' };

export const getCircleMembers = (request: MembersRequest) =>
  readMembers(
    { ...request, isBanned: false },
    `user { ${personFields} fullName bio ${relationFields} } roles { mainRoleId roles { roleId color } }`,
    (node) => {
      const memberRoles = readObject(node, 'roles');
      const mainRoleId = readText(memberRoles, 'mainRoleId');
      const mainRole = readObjects(memberRoles, 'roles').find(
        (role) => readText(role, 'roleId') === mainRoleId,
      );
      return {
        user: parseFollowableUser({ ...omittedProfileFields, ...readObject(node, 'user') }),
        mainRoleColor: readText(mainRole, 'color'),
      };
    },
  );

/** Users who are banned from a circle, temporarily or permanently. */
export async function getBannedMembers(request: MembersRequest) {
  const bannedRequest = { ...request, isBanned: true };
  const [people, bans] = await Promise.all([
    readMembers(bannedRequest, `user { ${personFields} }`, (node) => parsePerson(readObject(node, 'user'))),
    // A separate request: if a back end doesn't know these fields, it rejects only this one.
    readMembers(bannedRequest, 'user { id } bannedAt bannedTime', (node) => ({
      id: readText(readObject(node, 'user'), 'id'),
      bannedAt: Date.parse(readText(node, 'bannedAt')),
      hours: readInt(node, 'bannedTime'),
    })),
  ]);
  return mapSuccess(people, (page) =>
    mapItems(page, (person) => {
      const ban = successOrNull(bans)?.items.find(({ id }) => id === person.id);
      return { person, bannedAt: ban?.bannedAt ?? 0, hours: ban?.hours ?? 0 };
    }),
  );
}

const readMembers = <Member>(
  variables: MembersRequest & { isBanned: boolean },
  fields: string,
  parse: (node: JsonObject) => Member,
) =>
  mapFailure(
    runGraphQLQuery(
      `query getMembers(
        $circleId: ID!, $isBanned: Boolean, $cursor: CursorInput!, $roles: [CircleRole], $searchQuery: String
      ) {
        getMembers(getMembersInput: {
          circleId: $circleId, cursor: $cursor, isBanned: $isBanned, roles: $roles, searchQuery: $searchQuery
        }) { ${connectionFields(fields)} }
      }`,
      (data) => parseConnection(readObject(data, 'getMembers'), parse),
      { ...variables },
    ),
    failureOf('GetCircleMembersFailure'),
  );

export const getMemberRoles = (circleId: Id, userId: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query getCircleMemberCustomRoles($circleId: String!, $userId: String!) {
        getCircleMemberCustomRoles(circleId: $circleId, userId: $userId) { ${rolesFields} }
      }`,
      (data) => parseCircleMemberRoles(readObject(data, 'getCircleMemberCustomRoles')),
      { circleId, userId },
    ),
    failureOf('GetUserRolesInCircleFailure'),
  );
