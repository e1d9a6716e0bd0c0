/*
 * Lists whom the viewer has blocked. pageOf gets everybody plus the condition, so paging still
 * works after the last listed person is unblocked.
 */
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

export const blockedPeople: Resolvers = {
  queries: {
    blockedUsersConnection: ({ cursor }: { cursor: Cursor }, { data, viewerId }) =>
      pageOf([...data.people.values()], cursor, ({ id }) => data.blocks.has(viewerId, id)),
  },
};
