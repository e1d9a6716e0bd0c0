/*
 * Remembers which circles each person opened and lists them, latest first. The mutation also
 * counts the view on the circle itself, and repeated views by one person count again.
 */
import { declareState } from '../../data/declareState.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { requireFound } from '../../refusal.ts';

/** The circles that each person has viewed, latest last. */
export const viewedCircles = declareState(() => new Map<string, Set<string>>());

export const viewing: Resolvers = {
  queries: {
    getLastViewedCircles({ cursor }: { cursor: Cursor }, { data, viewerId }) {
      const viewed = [...(viewedCircles(data).get(viewerId) ?? [])].toReversed();
      return pageOf(
        viewed.flatMap((id) => data.circles.get(id) ?? []),
        cursor,
      );
    },
  },

  mutations: {
    viewCircle({ circleId }: { circleId: string }, { data, viewerId }) {
      requireFound(data.circles.get(circleId), 'circle').viewsCount++;
      const viewed = viewedCircles(data).get(viewerId) ?? new Set();
      // A Set keeps the old place of a value that is added again, so it has to be removed first.
      // Viewing A, B, A leaves B, A.
      viewed.delete(circleId);
      viewedCircles(data).set(viewerId, viewed.add(circleId));
      return done;
    },
  },
};
