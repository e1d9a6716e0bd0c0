/*
 * Lets the viewer block or unblock another person, but not themselves.
 */
import { type Answers, done } from '../../graphql/answers.ts';
import { found, Refusal } from '../../refusal.ts';

export const blocking: Answers = {
  mutations: {
    changeBlockStatus({ userId, shouldBlock }: { userId: string; shouldBlock: boolean }, { data, viewerId }) {
      const { id } = found(data.people.get(userId), 'user');
      if (id === viewerId) throw new Refusal('InvalidArgument', 'nobody blocks themselves');
      data.blocks.set(viewerId, id, shouldBlock);
      // Blocking ends follows in both directions. Unblocking leaves them as they are, so nobody
      // follows again by itself.
      if (shouldBlock) {
        data.follows.set(viewerId, id, false);
        data.follows.set(id, viewerId, false);
      }
      return done;
    },
  },
};
