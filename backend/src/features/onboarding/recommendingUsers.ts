import { blockedEitherWay, type Person } from '../../data/people.ts';
import type { Answers } from '../../graphql/answers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

export const recommendingUsers: Answers = {
  queries: {
    /** Those whom most people follow come first. */
    getRecommendedUsers({ input: { cursor } }: { input: { cursor?: Cursor | null } }, { data, viewerId }) {
      const isNew = ({ id }: Person) =>
        id !== viewerId && !data.follows.has(viewerId, id) && !blockedEitherWay(data, viewerId, id);
      // Whoever was followed since still marks the end of a page for the next one.
      const found = [...data.people.values()].filter((person) => isNew(person) || person.id === cursor?.id);
      return pageOf(
        found.sort((a, b) => data.follows.countTowards(b.id) - data.follows.countTowards(a.id)),
        cursor,
      );
    },
  },
};
