/*
 * Adds the viewer to one or more circles and notifies their directors. The list is resolved and
 * checked for bans completely before the first circle changes, so a refusal leaves no partial
 * result.
 */
import { addToCircle, isBanned } from '../../data/circles.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { notify } from '../notifications/notifications.ts';
import { notificationPartyForCircle } from './circles.ts';

export const joiningCircles: Resolvers = {
  mutations: {
    joinCircles({ joinCircleInput }: { joinCircleInput: { circleIds: string[] } }, context) {
      const { data, services, viewer } = context;
      const circles = joinCircleInput.circleIds.map((id) => requireFound(data.circles.get(id), 'circle'));
      if (circles.some((circle) => isBanned(data, circle, viewer.id)))
        throw new Refusal('PermissionDenied', 'banned from this circle');
      for (const circle of circles) {
        // Skips present members, which also covers an id listed twice, so nobody is notified
        // again.
        if (circle.members.has(viewer.id)) continue;
        // The ban check has passed, so an entry still found here no longer bars the viewer and is
        // cleared.
        circle.banned.delete(viewer.id);
        addToCircle(data, circle, viewer.id, { role: 'MEMBER', joinedAt: data.now() });
        // The new member is already in this map but has the role 'MEMBER', so no notification goes
        // to the person joining.
        for (const [receiverId, { role }] of circle.members)
          if (role === 'DIRECTOR')
            notify(services, {
              action: 'user_joined_a_circle',
              fromId: viewer.id,
              receiverId,
              message: `${viewer.username} joined ${circle.name}`,
              setting: 'circleJoins',
              source: notificationPartyForCircle(circle),
            });
      }
      return done;
    },
  },
};
