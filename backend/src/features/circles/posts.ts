/*
 * Sorts and pages a circle's posts, and remembers the order each person last chose there. A
 * request passes the access check, stores the order, sorts the posts and cuts the page. That
 * stored order is what postsSortingType returns later.
 */
import type { Data } from '../../data/data.ts';
import { likesOf, type Post } from '../../data/posts.ts';
import { declareState } from '../../data/declareState.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { requireFound } from '../../refusal.ts';
import { getReadableCircle } from './circles.ts';

export type Order = 'POPULARITY_ALL_TIME' | 'NEW' | 'TRENDING_THIS_WEEK' | 'TRENDING_THIS_MONTH';

/** The last chosen order by person and circle. */
const lastOrders = declareState(() => new Map<string, Order>());
const keyOf = (personId: string, circleId: string) => `${personId} ${circleId}`;

const days: Partial<Record<Order, number>> = { TRENDING_THIS_WEEK: 7, TRENDING_THIS_MONTH: 30 };

/** Expects the oldest post first. Sorts by likes, then newest first. Trending puts posts of its period first. */
export function sorted(data: Data, posts: readonly Post[], order: Order): Post[] {
  // toReversed makes a copy, so the sort below leaves the caller's list alone.
  const newest = posts.toReversed();
  if (order === 'NEW') return newest;
  // Without a period, the subtraction gives -Infinity and every post counts as recent, so only
  // likes decide.
  const since = Date.parse(data.now()) - (days[order] ?? Infinity) * 24 * 3600 * 1000;
  const isRecent = ({ createdAt }: Post) => Number(Date.parse(createdAt) >= since);
  // Sorting is stable, so posts with equal likes stay newest first.
  return newest.sort((a, b) => isRecent(b) - isRecent(a) || likesOf(b) - likesOf(a));
}

interface CirclePostsQuery {
  circleId: string;
  cursor: Cursor;
  sortingType: Order;
}

export const postsOfCircles: Resolvers = {
  queries: {
    postsSortingType: ({ circleId }: { circleId: string }, { data, viewerId }) =>
      lastOrders(data).get(keyOf(viewerId, circleId)) ?? 'POPULARITY_ALL_TIME',

    sortedCirclePostsConnection({ circleId, cursor, sortingType }: CirclePostsQuery, context) {
      const { data, viewerId } = context;
      const { id } = getReadableCircle(context, circleId);
      // Comes after the access check, so a refused request stores nothing.
      lastOrders(data).set(keyOf(viewerId, id), sortingType);
      // The cursor's id is passed along so that paging can continue from a post deleted since the
      // last page.
      const posts = sorted(data, data.posts.ofCircle(id, cursor.id), sortingType);
      // Blocked authors are filtered while paging, so a cursor on their post keeps its place.
      return pageOf(posts, cursor, ({ authorId }) => !data.blocks.has(viewerId, authorId));
    },

    contentStatsForCircle({ circleID }: { circleID: string }, { data }) {
      const { id, members, viewsCount } = requireFound(data.circles.get(circleID), 'circle');
      const posts = data.posts.ofCircle(id);
      const likes = posts.reduce((sum, post) => sum + likesOf(post), 0);
      return { likes, views: viewsCount, members: members.size, posts: posts.length };
    },
  },
};
