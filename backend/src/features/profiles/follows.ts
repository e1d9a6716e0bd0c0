/*
 * Looks people up by id, counts their follows and lets the viewer follow or unfollow them. A
 * change passes its checks first, then updates the shared follows relation, and notifies the other
 * person only when the follow is new. An unknown id is refused through getPerson before anything
 * is read or written.
 */
import { isBlockedEitherWay } from '../../data/people.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { notify } from '../notifications/notifications.ts';

const getPerson = ({ data }: Context, id: string) => requireFound(data.people.get(id), 'user');

export const follows: Resolvers = {
  queries: {
    user: ({ id }: { id: string }, context) => getPerson(context, id),
  },

  mutations: {
    getUserStats({ userID }: { userID: string }, context) {
      const { id } = getPerson(context, userID);
      const { follows } = context.data;
      return { followers: follows.countIncoming(id), following: follows.getOutgoing(id).length };
    },

    changeFollowStatus({ userId, shouldFollow }: { userId: string; shouldFollow: boolean }, context) {
      const { data, services, viewer } = context;
      const { id } = getPerson(context, userId);
      if (id === viewer.id) throw new Refusal('InvalidArgument', 'nobody follows themselves');
      // Only following is checked against blocks, so a person can still unfollow somebody when one
      // has blocked the other.
      if (shouldFollow && isBlockedEitherWay(data, id, viewer.id))
        throw new Refusal('FailedPrecondition', 'one has blocked the other');
      // Must be worked out before the set below, after which has() would find the follow and
      // nobody would be notified. Repeating a follow gives false here, and so does unfollowing.
      const isNew = shouldFollow && !data.follows.has(viewer.id, id);
      data.follows.set(viewer.id, id, shouldFollow);
      if (isNew)
        notify(services, {
          action: 'follow',
          fromId: viewer.id,
          receiverId: id,
          message: `${viewer.username} started following you`,
          setting: 'newFollowers',
        });
      return done;
    },
  },
};
