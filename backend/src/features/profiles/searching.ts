/*
 * Searches people by name, among everybody or among one person's followers. Both queries go
 * through pageOfPeople, which sorts all people by user name and lets pageOf keep those that pass
 * the test; followersConnection only adds a condition to it.
 */
import { matchesName, blockedEitherWay, type Person } from '../../data/people.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { requireFound } from '../../refusal.ts';

export interface Search {
  searchQuery: string;
  cursor: Cursor;
}

/** Searches people by name. Leaves out people whom the viewer has blocked, or who have blocked the viewer. */
export function pageOfPeople(
  { searchQuery, cursor }: Search,
  { data, viewerId }: Context,
  belongs: (person: Person) => boolean = () => true,
) {
  const fits = (person: Person) =>
    belongs(person) && matchesName(person, searchQuery) && !blockedEitherWay(data, viewerId, person.id);
  // Sorts a copy, so the stored order stays as it is. The fixed order gives a cursor the same
  // meaning from one request to the next.
  return pageOf(
    [...data.people.values()].sort((a, b) => a.username.localeCompare(b.username)),
    cursor,
    fits,
  );
}

export const searching: Resolvers = {
  queries: {
    usersConnection: (search: Search, context) => pageOfPeople(search, context),

    followersConnection({ userId, ...search }: Search & { userId: string }, context) {
      const { people, follows } = context.data;
      const { id } = requireFound(people.get(userId), 'user');
      // The follower comes first in has(), so this keeps people who follow `id`, not those whom
      // `id` follows.
      return pageOfPeople(search, context, (person) => follows.has(person.id, id));
    },
  },
};
