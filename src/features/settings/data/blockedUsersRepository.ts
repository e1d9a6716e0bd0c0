import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { basicPersonFields, parseBasicPerson } from '../../../core/session/person';

export const getBlockedUsers = (cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query ($cursor: CursorInput!) {
        blockedUsersConnection(cursor: $cursor) { ${connectionFields(basicPersonFields)} }
      }`,
      (data) => parseConnection(readObject(data, 'blockedUsersConnection'), parseBasicPerson),
      { cursor },
    ),
    failureOf('GetBlockListFailure'),
  );
