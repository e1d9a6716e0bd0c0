import { isBanned, rightsIn } from '../../data/circles.ts';
import type { Answers } from '../../graphql/answers.ts';
import { found, Refusal } from '../../refusal.ts';
import { pageOfPeople, type Search } from '../profiles/searching.ts';

export const inviting: Answers = {
  queries: {
    searchUsersConnection({ circleID, ...search }: Search & { circleID: string }, context) {
      const { data, viewerId } = context;
      const circle = found(data.circles.get(circleID), 'circle');
      if (!rightsIn(circle, viewerId).canManageUsers)
        throw new Refusal('PermissionDenied', 'may not invite to this circle');
      return pageOfPeople(
        search,
        context,
        ({ id }) => !circle.members.has(id) && !isBanned(data, circle, id),
      );
    },
  },
};
