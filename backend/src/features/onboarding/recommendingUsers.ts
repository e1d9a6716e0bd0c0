import { blockedEitherWay, type Person } from '../../data/people.ts';
import type { Answers } from '../../graphql/answers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

export const recommendingUsers: Answers = {
  queries: {
    /** People with the most followers come first. */
    getRecommendedUsers({ input: { cursor } }: { input: { cursor?: Cursor | null } }, { data, viewerId }) {
      const isNew = ({ id }: Person) =>
        id !== viewerId && !data.follows.has(viewerId, id) && !blockedEitherWay(data, viewerId, id);
      const { people, follows } = data;
      return pageOf(
        [...people.values()].sort((a, b) => follows.countTowards(b.id) - follows.countTowards(a.id)),
        cursor,
        isNew,
      );
    },
  },
};
