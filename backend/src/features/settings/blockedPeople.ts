import type { Answers } from '../../graphql/answers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

export const blockedPeople: Answers = {
  queries: {
    blockedUsersConnection({ cursor }: { cursor: Cursor }, { data, viewerId }) {
      // Who was unblocked since still marks the end of a page.
      const isListed = (id: string) => data.blocks.has(viewerId, id) || id === cursor.id;
      return pageOf(
        [...data.people.values()].filter(({ id }) => isListed(id)),
        cursor,
      );
    },
  },
};
