/*
 * Searches for people who can still be invited to a circle. The viewer must hold `canManageUsers`
 * there, which is checked before the search runs.
 */
import { isBanned } from '../../data/circles.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { searchPeople, type PeopleQuery } from '../profiles/searchingUsers.ts';
import { getCircleWithRight } from './circles.ts';

export const invitableUsers: Resolvers = {
  queries: {
    searchUsersConnection({ circleID, ...search }: PeopleQuery & { circleID: string }, context) {
      const circle = getCircleWithRight(context, circleID, 'canManageUsers');
      // The predicate leaves out present members and banned people.
      return searchPeople(
        search,
        context,
        ({ id }) => !circle.members.has(id) && !isBanned(context.data, circle, id),
      );
    },
  },
};
