/*
 * Records views of circles and returns a person's history. The mutation keeps the set in order of
 * viewing, and the query depends on that order when it reverses a copy.
 */
import { declareState } from '../../data/declareState.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { requireFound } from '../../refusal.ts';

/** The circles that each person has viewed, latest last. */
export const viewedCircles = declareState(() => new Map<string, Set<string>>());

export const viewingCircles: Resolvers = {
  queries: {
    getLastViewedCircles({ cursor }: { cursor: Cursor }, { data, viewerId }) {
      const circleIds = [...(viewedCircles(data).get(viewerId) ?? [])].toReversed();
      return pageOf(
        circleIds.flatMap((id) => data.circles.get(id) ?? []),
        cursor,
      );
    },
  },

  mutations: {
    viewCircle({ circleId }: { circleId: string }, { data, viewerId }) {
      // An unknown circle is refused here, before anything is counted or remembered.
      requireFound(data.circles.get(circleId), 'circle').viewsCount++;
      const circleIds = viewedCircles(data).get(viewerId) ?? new Set();
      circleIds.delete(circleId);
      viewedCircles(data).set(viewerId, circleIds.add(circleId));
      return done;
    },
  },
};
