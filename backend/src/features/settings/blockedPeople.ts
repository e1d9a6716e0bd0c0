import type { Answers } from '../../graphql/answers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

export const blockedPeople: Answers = {
  queries: {
    blockedUsersConnection: ({ cursor }: { cursor: Cursor }, { data, viewerId }) =>
      pageOf([...data.people.values()], cursor, ({ id }) => data.blocks.has(viewerId, id)),
  },
};
