/*
 * Removes the viewer from the given circles and updates the live connections of their chats.
 * Resolving all ids first means that an unknown one stops the request before any circle is left.
 */
import { leaveCircle } from '../../data/circles.ts';
import { chatsIn } from '../../data/slices.ts';
import { type Answers, done } from '../../graphql/answers.ts';
import { found } from '../../refusal.ts';

export const leaving: Answers = {
  mutations: {
    leaveCircles({ joinCircleInput }: { joinCircleInput: { circleIds: string[] } }, context) {
      const { data, services, viewerId } = context;
      const left = joinCircleInput.circleIds.map((id) => found(data.circles.get(id), 'circle'));
      for (const circle of left) {
        leaveCircle(data, circle, viewerId);
        // Follows `leaveCircle`, so the live service is called once the departure is recorded.
        for (const { id } of chatsIn(data, circle)) services.live.dropStrangers(id);
      }
      return done;
    },
  },
};
