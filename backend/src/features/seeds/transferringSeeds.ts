/*
 * Moves seeds from the viewer to another person within one circle, then notifies the recipient. An
 * unknown circle or person is refused with an error, whereas a transfer that breaks the rules for
 * amounts only returns success: false. Nothing has changed at either point.
 */
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { runIdempotently } from '../../graphql/runIdempotently.ts';
import { requireFound } from '../../refusal.ts';
import { notificationPartyForCircle } from '../circles/circles.ts';
import { changeVotes } from '../elections/changeVotes.ts';
import { notify } from '../notifications/notifications.ts';
import { seedAmountsOf } from './holdings.ts';

interface TransferRequest {
  transferInput: { seedsAmount: number; circleId: string; recipientId: string };
}

export const transferringSeeds: Resolvers = {
  mutations: {
    transferSeeds: ({ transferInput: { seedsAmount, circleId, recipientId } }: TransferRequest, context) =>
      runIdempotently(context, async () => {
        const { data, services, viewer } = context;
        const circle = requireFound(data.circles.get(circleId), 'circle');
        requireFound(data.people.get(recipientId), 'user');
        // Locked seeds can't be sent, so the limit is the available amount and not the total.
        const { amountAvailable } = seedAmountsOf(circle, viewer.id);
        if (recipientId === viewer.id || seedsAmount < 1 || seedsAmount > amountAvailable)
          return { success: false };
        const addSeeds = (personId: string, amount: number) =>
          circle.seeds.set(personId, (circle.seeds.get(personId) ?? 0) + amount);
        // There is no await between reading amountAvailable and changing both amounts. Parallel
        // transfers therefore can't spend the same seeds twice; an await in between would allow
        // that.
        changeVotes(context, circle, () => {
          addSeeds(viewer.id, -seedsAmount);
          addSeeds(recipientId, seedsAmount);
        });
        // The source describes the circle but shows the amount as its name, so name has to come
        // after the spread.
        notify(services, {
          action: 'seeds_received',
          setting: 'seeds',
          fromId: viewer.id,
          receiverId: recipientId,
          message: `${viewer.username} sent you ${seedsAmount} ${seedsAmount === 1 ? 'seed' : 'seeds'}`,
          source: { ...notificationPartyForCircle(circle), name: String(seedsAmount) },
        });
        return done;
      }),
  },
};
