/*
 * Finds candidates for an invitation to a circle, after requiring the right `canManageUsers` from
 * the viewer.
 */
import { isBanned } from '../../data/circles.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { pageOfPeople, type Search } from '../profiles/searching.ts';
import { getCircleWithRight } from './circles.ts';

export const inviting: Resolvers = {
  queries: {
    searchUsersConnection({ circleID, ...search }: Search & { circleID: string }, context) {
      const circle = getCircleWithRight(context, circleID, 'canManageUsers');
      // `circleID` was split off above, so the people search receives only its own arguments.
      return pageOfPeople(
        search,
        context,
        ({ id }) => !circle.members.has(id) && !isBanned(context.data, circle, id),
      );
    },
  },
};
