/*
 * Offers circles and posts to discover, limited to what the viewer may see. Circles are sorted by
 * size once and then split by group, so each group starts with its largest circles.
 */
import { canSeeContent } from '../../data/circles.ts';
import { likesOf } from '../../data/posts.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { circleGroups } from '../circles/groups.ts';
import { isForFeeds } from './feeds.ts';

const topCount = 10;

export const discovering: Resolvers = {
  queries: {
    feedGroups(_, { data, viewerId }) {
      const seen = [...data.circles.values()]
        .filter((circle) => canSeeContent(circle, viewerId))
        .sort((a, b) => b.members.size - a.members.size);
      return circleGroups(data)
        .map((group) => ({
          group,
          topCircles: seen.filter((circle) => circle.group === group.groupId).slice(0, topCount),
        }))
        .filter(({ topCircles }) => topCircles.length > 0);
    },
    // Returns an empty object because the `PopularFeed` type below resolves the posts with their
    // own cursor.
    popularFeed: () => ({}),
  },

  types: {
    PopularFeed: {
      // Sorts a copy, so the shared list of posts keeps its order.
      posts: (_, { cursor }: { cursor: Cursor }, { data, viewerId }) =>
        pageOf(
          data.posts.all.toSorted((a, b) => likesOf(b) - likesOf(a)),
          cursor,
          (post) => isForFeeds(data, post, viewerId),
        ),
    },
  },
};
