/*
 * Answers which of the viewer's circles suit one action: posting, launching a pod or enabling one.
 * The request's kind picks a single predicate, and both result lists go through it together with
 * the membership check. One list holds the suitable circles, biggest first and narrowed by the
 * search text; the other holds the circles the viewer posted to, latest first.
 */
import { type Circle, rightsIn } from '../../data/circles.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { runsIn } from '../pods/pods.ts';

interface RecommendationsQuery {
  kind: 'CreatingPost' | 'LaunchingPod' | 'EnablingPod';
  search?: string | null;
  cursor?: Cursor | null;
  context?: { appId?: string | null } | null;
}

export const recommending: Resolvers = {
  queries: {
    getRecommendedCircles({ input }: { input: RecommendationsQuery }, { data, viewerId }) {
      const podId = input.context?.appId ?? '';
      const suits = {
        CreatingPost: (circle: Circle) => rightsIn(circle, viewerId).canPost,
        LaunchingPod: (circle: Circle) => runsIn(data, podId, circle),
        EnablingPod: (circle: Circle) =>
          rightsIn(circle, viewerId).canManageCircle && !runsIn(data, podId, circle),
      }[input.kind];
      const joined = (id: string) => {
        const circle = data.circles.get(id);
        return circle?.members.has(viewerId) && suits(circle) ? [circle] : [];
      };
      const wanted = input.search?.trim().toLowerCase() ?? '';
      const open = [...data.circles.keys()]
        .flatMap(joined)
        .filter(({ name }) => name.toLowerCase().includes(wanted))
        .sort((a, b) => b.members.size - a.members.size);
      // Reversing puts later entries first, and the Set then keeps a circle's first occurrence, so
      // posts to A, B, A give A, B.
      const written = data.posts.all.filter(({ authorId }) => authorId === viewerId).toReversed();
      const postedTo = [...new Set(written.map(({ circleId }) => circleId))].flatMap(joined);
      return { ...pageOf(open, input.cursor), postedTo: pageOf(postedTo) };
    },
  },
};
