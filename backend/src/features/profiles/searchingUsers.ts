/*
 * Answers the two people searches, one over everybody and one over the followers of a given
 * person. searchPeople does the work for both: it orders people by user name and hands pageOf a
 * test made of the caller's condition, the name and the blocks.
 */
import { matchesName, isBlockedEitherWay, type Person } from '../../data/people.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { requireFound } from '../../refusal.ts';

export interface PeopleQuery {
  searchQuery: string;
  cursor: Cursor;
}

/** Searches people by name. Leaves out people whom the viewer has blocked, or who have blocked the viewer. */
export function searchPeople(
  { searchQuery, cursor }: PeopleQuery,
  { data, viewerId }: Context,
  isCandidate: (person: Person) => boolean = () => true,
) {
  // The caller's condition comes first, so people it rules out are not compared by name or checked
  // for blocks.
  const matches = (person: Person) =>
    isCandidate(person) && matchesName(person, searchQuery) && !isBlockedEitherWay(data, viewerId, person.id);
  return pageOf(
    [...data.people.values()].sort((a, b) => a.username.localeCompare(b.username)),
    cursor,
    matches,
  );
}

export const searchingUsers: Resolvers = {
  queries: {
    usersConnection: (search: PeopleQuery, context) => searchPeople(search, context),

    // userId is split off and the rest is passed on as the search. The person must exist, but
    // having no followers is no error and leaves nothing to match.
    followersConnection({ userId, ...search }: PeopleQuery & { userId: string }, context) {
      const { people, follows } = context.data;
      const { id } = requireFound(people.get(userId), 'user');
      return searchPeople(search, context, (person) => follows.has(person.id, id));
    },
  },
};
