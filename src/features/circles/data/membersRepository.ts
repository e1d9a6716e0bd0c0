import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readInt, readObject, readText } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { followableUserFields, parseFollowableUser } from '../../profiles/domain/followableUser';
import { parseCircleMemberRoles, rolesFields } from '../domain/circleRoles';

interface MembersRequest {
  circleId: Id;
  cursor: CursorInput;
  /** None stands for all. */
  roles: readonly ('MEMBER' | 'MODERATOR' | 'DIRECTOR')[];
  searchQuery: string;
  /** The banned people in place of the members. */
  isBanned: boolean;
}

export const getCircleMembers = (request: MembersRequest) =>
  mapFailure(
    runGraphQLQuery(
      `query getMembers(
        $circleId: ID!, $isBanned: Boolean, $cursor: CursorInput!, $roles: [CircleRole], $searchQuery: String
      ) {
        getMembers(getMembersInput: {
          circleId: $circleId, cursor: $cursor, isBanned: $isBanned, roles: $roles, searchQuery: $searchQuery
        }) { ${connectionFields(`user { ${followableUserFields} } roles { mainRoleId roles { roleId color } } bannedAt bannedTime`)} }
      }`,
      (data) =>
        parseConnection(readObject(data, 'getMembers'), (node) => {
          const { roles, mainRoleId } = parseCircleMemberRoles(readObject(node, 'roles'));
          return {
            user: parseFollowableUser(readObject(node, 'user')),
            bannedAt: Date.parse(readText(node, 'bannedAt')),
            bannedHours: readInt(node, 'bannedTime'),
            mainRoleColor: roles.find(({ roleId }) => roleId === mainRoleId)?.color ?? '',
          };
        }),
      { ...request },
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
