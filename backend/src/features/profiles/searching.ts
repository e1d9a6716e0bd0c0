import { bearsName, blockedEitherWay, type Person } from '../../data/people.ts';
import type { Answers } from '../../graphql/answers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

export const searching: Answers = {
  queries: {
    usersConnection({ searchQuery, cursor }: { searchQuery: string; cursor: Cursor }, { data, viewerId }) {
      const fits = (person: Person) =>
        bearsName(person, searchQuery) && !blockedEitherWay(data, viewerId, person.id);
      // Whoever has blocked or renamed themselves since still marks the end of a page for the next one.
      const found = [...data.people.values()].filter((person) => fits(person) || person.id === cursor.id);
      return pageOf(
        found.sort((a, b) => a.username.localeCompare(b.username)),
        cursor,
      );
    },
  },
};
