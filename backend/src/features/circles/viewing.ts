import { remember } from '../../data/remember.ts';
import { type Answers, done } from '../../graphql/answers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { found } from '../../refusal.ts';

/** The circles that each person has viewed, latest last. */
export const viewedCircles = remember(() => new Map<string, Set<string>>());

export const viewing: Answers = {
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
      found(data.circles.get(circleId), 'circle').viewsCount++;
      const viewed = viewedCircles(data).get(viewerId) ?? new Set();
      viewed.delete(circleId);
      viewedCircles(data).set(viewerId, viewed.add(circleId));
      return done;
    },
  },
};
