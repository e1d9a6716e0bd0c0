import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { followableUserFields, parseFollowableUser } from '../../profiles/domain/followableUser';

export const getBlockedUsers = (cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query ($cursor: CursorInput!) {
        blockedUsersConnection(cursor: $cursor) { ${connectionFields(followableUserFields)} }
      }`,
      (data) =>
        parseConnection(readObject(data, 'blockedUsersConnection'), (node) => ({
          ...parseFollowableUser(node),
          // Only such people stand here, whatever the answer says of each.
          isBlocked: true,
        })),
      { cursor },
    ),
    failureOf('GetBlockListFailure'),
  );
