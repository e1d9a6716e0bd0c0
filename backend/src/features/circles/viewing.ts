import { type Answers, done } from '../../graphql/answers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { found } from '../../refusal.ts';

export const viewing: Answers = {
  queries: {
    getLastViewedCircles({ cursor }: { cursor: Cursor }, { data, viewerId }) {
      const viewed = [...(data.viewedCircles.get(viewerId) ?? [])].toReversed();
      return pageOf(
        viewed.flatMap((id) => data.circles.get(id) ?? []),
        cursor,
      );
    },
  },

  mutations: {
    viewCircle({ circleId }: { circleId: string }, { data, viewerId }) {
      found(data.circles.get(circleId), 'circle').viewsCount++;
      const viewed = data.viewedCircles.get(viewerId) ?? new Set();
      viewed.delete(circleId);
      data.viewedCircles.set(viewerId, viewed.add(circleId));
      return done;
    },
  },
};
