/*
 * Resolves the discoverable circles of each group and the feed of most liked posts, both filtered
 * by what the viewer may see.
 */
import { canSeeContent } from '../../data/circles.ts';
import { countLikes } from '../../data/posts.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { circleGroups } from '../circles/circleGroups.ts';
import { mayShowInFeeds } from './feeds.ts';

const maxTopCircles = 10;

export const discovery: Resolvers = {
  queries: {
    feedGroups(_, { data, viewerId }) {
      const visibleCircles = [...data.circles.values()]
        .filter((circle) => canSeeContent(circle, viewerId))
        .sort((a, b) => b.members.size - a.members.size);
      // `visibleCircles` is already sorted by member count, so the slice keeps the largest circles
      // of a group. Groups left without circles are dropped.
      return circleGroups(data)
        .map((group) => ({
          group,
          topCircles: visibleCircles
            .filter((circle) => circle.group === group.groupId)
            .slice(0, maxTopCircles),
        }))
        .filter(({ topCircles }) => topCircles.length > 0);
    },
    popularFeed: () => ({}),
  },

  types: {
    PopularFeed: {
      // Sorting must not touch `data.posts.all` itself, because the home feed reads that list from
      // its end to find the newest posts.
      posts: (_, { cursor }: { cursor: Cursor }, { data, viewerId }) =>
        pageOf(
          data.posts.all.toSorted((a, b) => countLikes(b) - countLikes(a)),
          cursor,
          (post) => mayShowInFeeds(data, post, viewerId),
        ),
    },
  },
};
