import { isBanned } from '../../data/circles.ts';
import type { Answers } from '../../graphql/answers.ts';
import { pageOfPeople, type Search } from '../profiles/searching.ts';
import { circleToManage } from './circles.ts';

export const inviting: Answers = {
  queries: {
    searchUsersConnection({ circleID, ...search }: Search & { circleID: string }, context) {
      const circle = circleToManage(context, circleID, 'canManageUsers');
      return pageOfPeople(
        search,
        context,
        ({ id }) => !circle.members.has(id) && !isBanned(context.data, circle, id),
      );
    },
  },
};
