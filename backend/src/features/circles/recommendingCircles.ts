/*
 * Recommends circles to a viewer for the action named in the request. Membership and the predicate
 * for that action are checked in one helper, which serves both the searchable main list and the
 * list of circles the viewer has posted to. The main list follows the request's cursor, while
 * postedTo is paged without one.
 */
import { type Circle, rightsIn } from '../../data/circles.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { isPodInCircle } from '../pods/pods.ts';

interface RecommendationsQuery {
  kind: 'CreatingPost' | 'LaunchingPod' | 'EnablingPod';
  search?: string | null;
  cursor?: Cursor | null;
  context?: { appId?: string | null } | null;
}

export const recommendingCircles: Resolvers = {
  queries: {
    getRecommendedCircles({ input }: { input: RecommendationsQuery }, { data, viewerId }) {
      const podId = input.context?.appId ?? '';
      const isSuitable = {
        CreatingPost: (circle: Circle) => rightsIn(circle, viewerId).canPost,
        LaunchingPod: (circle: Circle) => isPodInCircle(data, podId, circle),
        EnablingPod: (circle: Circle) =>
          rightsIn(circle, viewerId).canManageCircle && !isPodInCircle(data, podId, circle),
      }[input.kind];
      // Gives an array of one circle or none, so flatMap can look up, check and drop ids in one
      // pass. An id without a circle is dropped too.
      const findSuitable = (id: string) => {
        const circle = data.circles.get(id);
        return circle?.members.has(viewerId) && isSuitable(circle) ? [circle] : [];
      };
      const searchText = input.search?.trim().toLowerCase() ?? '';
      const suitableCircles = [...data.circles.keys()]
        .flatMap(findSuitable)
        .filter(({ name }) => name.toLowerCase().includes(searchText))
        .sort((a, b) => b.members.size - a.members.size);
      const ownPosts = data.posts.all.filter(({ authorId }) => authorId === viewerId).toReversed();
      // The search text isn't applied here, so this list stays the same while somebody types.
      const postedTo = [...new Set(ownPosts.map(({ circleId }) => circleId))].flatMap(findSuitable);
      return { ...pageOf(suitableCircles, input.cursor), postedTo: pageOf(postedTo) };
    },
  },
};
