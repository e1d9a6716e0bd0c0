/*
 * Suggests people to follow by sorting a copy of all people, while pageOf gets the test for who
 * suits the viewer.
 */
import { isBlockedEitherWay, type Person } from '../../data/people.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

export const recommendingUsers: Resolvers = {
  queries: {
    /** People with the most followers come first. */
    getRecommendedUsers({ input: { cursor } }: { input: { cursor?: Cursor | null } }, { data, viewerId }) {
      // Only the viewer's own follows matter, so somebody who follows the viewer without being
      // followed back can still appear.
      const isRecommended = ({ id }: Person) =>
        id !== viewerId && !data.follows.has(viewerId, id) && !isBlockedEitherWay(data, viewerId, id);
      const { people, follows } = data;
      return pageOf(
        [...people.values()].sort((a, b) => follows.countIncoming(b.id) - follows.countIncoming(a.id)),
        cursor,
        isRecommended,
      );
    },
  },
};
