/*
 * Stores whether the viewer blocks a given person and ends the follows between the two when a
 * block is set.
 */
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { requireFound, Refusal } from '../../refusal.ts';

export const blockingUsers: Resolvers = {
  mutations: {
    changeBlockStatus({ userId, shouldBlock }: { userId: string; shouldBlock: boolean }, { data, viewerId }) {
      const { id } = requireFound(data.people.get(userId), 'user');
      // Compared before any change, so a refused request leaves blocks and follows untouched.
      if (id === viewerId) throw new Refusal('InvalidArgument', 'nobody blocks themselves');
      data.blocks.set(viewerId, id, shouldBlock);
      if (shouldBlock) {
        data.follows.set(viewerId, id, false);
        data.follows.set(id, viewerId, false);
      }
      return done;
    },
  },
};
