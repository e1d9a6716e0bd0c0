import { isBanned, rightsIn } from '../../data/circles.ts';
import { bearsName, blockedEitherWay, type Person } from '../../data/people.ts';
import type { Answers } from '../../graphql/answers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { found, Refusal } from '../../refusal.ts';

interface Search {
  searchQuery: string;
  circleID: string;
  cursor: Cursor;
}

export const inviting: Answers = {
  queries: {
    searchUsersConnection({ searchQuery, circleID, cursor }: Search, { data, viewerId }) {
      const circle = found(data.circles.get(circleID), 'circle');
      if (!rightsIn(circle, viewerId).canManageUsers)
        throw new Refusal('PermissionDenied', 'may not invite to this circle');
      const canCome = (person: Person) =>
        !circle.members.has(person.id) &&
        !isBanned(data, circle, person.id) &&
        !blockedEitherWay(data, viewerId, person.id) &&
        bearsName(person, searchQuery);
      // Whoever has joined since still marks the end of a page for the next one.
      const guests = [...data.people.values()].filter((person) => canCome(person) || person.id === cursor.id);
      return pageOf(
        guests.sort((a, b) => a.username.localeCompare(b.username)),
        cursor,
      );
    },
  },
};
