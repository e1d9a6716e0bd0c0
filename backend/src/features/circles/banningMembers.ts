/*
 * Bans people from a circle and lifts such bans. Both mutations start by getting the circle with
 * the viewer's right to manage users, and both notify the person concerned when something changed.
 * A ban also reaches the circle's chats, where live subscriptions and the unread count have to
 * follow.
 */
import { banFromCircle } from '../../data/circles.ts';
import { chatsOfCircle } from '../../data/slices.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { publishUnreadCount } from '../chat/deliverMessage.ts';
import { notify } from '../notifications/notifications.ts';
import { getCircleWithRight, notificationPartyForCircle } from './circles.ts';

interface BanInput {
  banUserInput: { userId: string; circleId: string };
}

export const banningMembers: Resolvers = {
  mutations: {
    banUserInCircle({ banUserInput: { userId, circleId } }: BanInput, context) {
      const { data, services, viewer } = context;
      const circle = getCircleWithRight(context, circleId, 'canManageUsers');
      requireFound(data.people.get(userId), 'user');
      if (userId === viewer.id || circle.members.get(userId)?.role === 'DIRECTOR')
        throw new Refusal('PermissionDenied', 'nobody bans the director or themselves');
      const currentBan = circle.banned.get(userId);
      // An existing ban without hours is left alone, with no second notification. One with hours,
      // such as 24, goes on to banFromCircle, which gets no hours here.
      if (currentBan && !currentBan.hours) return { userId };
      banFromCircle(data, circle, userId);
      // Has to come after banFromCircle, so that subscriptions and the count are judged by the
      // changed data.
      for (const chat of chatsOfCircle(data, circle)) {
        services.live.unsubscribeUnauthorized(chat.id);
        publishUnreadCount(services, chat, userId);
      }
      notify(services, {
        action: 'user_banned_from_circle',
        setting: null,
        fromId: viewer.id,
        receiverId: userId,
        message: `you were banned from ${circle.name}`,
        source: notificationPartyForCircle(circle),
      });
      return { userId };
    },

    unbanUserInCircle({ banUserInput: { userId, circleId } }: BanInput, context) {
      const circle = getCircleWithRight(context, circleId, 'canManageUsers');
      // delete returns true only if there was a ban, so lifting a ban that doesn't exist sends no
      // notification but still succeeds.
      if (circle.banned.delete(userId))
        notify(context.services, {
          action: 'user_unbanned_from_circle',
          setting: null,
          fromId: context.viewerId,
          receiverId: userId,
          message: `you can join ${circle.name} again`,
          source: notificationPartyForCircle(circle),
        });
      return { userId };
    },
  },
};
