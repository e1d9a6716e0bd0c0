/*
 * Takes the viewer out of the given circles, then has the live service recheck subscriptions to
 * the chats of each.
 */
import { leaveCircle } from '../../data/circles.ts';
import { chatsOfCircle } from '../../data/slices.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { requireFound } from '../../refusal.ts';

export const leavingCircles: Resolvers = {
  mutations: {
    leaveCircles({ joinCircleInput }: { joinCircleInput: { circleIds: string[] } }, context) {
      const { data, services, viewerId } = context;
      // All ids are looked up before anyone leaves, so one unknown id stops the request with no
      // circle left.
      const circles = joinCircleInput.circleIds.map((id) => requireFound(data.circles.get(id), 'circle'));
      for (const circle of circles) {
        leaveCircle(data, circle, viewerId);
        for (const { id } of chatsOfCircle(data, circle)) services.live.unsubscribeUnauthorized(id);
      }
      return done;
    },
  },
};
