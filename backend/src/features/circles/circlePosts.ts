/*
 * Answers the post feed of a circle and its statistics. A feed request first checks that the
 * viewer may read the circle, then stores the chosen sorting type for that viewer and circle, and
 * finally sorts the posts and cuts one page from them. A separate query reads the stored type back
 * and falls back to all-time popularity when nothing has been stored yet.
 */
import type { Data } from '../../data/data.ts';
import { countLikes, type Post } from '../../data/posts.ts';
import { declareState } from '../../data/declareState.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { requireFound } from '../../refusal.ts';
import { getReadableCircle } from './circles.ts';

export type SortingType = 'POPULARITY_ALL_TIME' | 'NEW' | 'TRENDING_THIS_WEEK' | 'TRENDING_THIS_MONTH';

/** The sorting type that each person last chose for a circle. */
const lastSortingTypes = declareState(() => new Map<string, SortingType>());
const createKey = (personId: string, circleId: string) => `${personId} ${circleId}`;

const trendingDays: Partial<Record<SortingType, number>> = { TRENDING_THIS_WEEK: 7, TRENDING_THIS_MONTH: 30 };

/** Sorts by likes, then newest first. The trending types put recent posts first. `posts` must begin with the oldest. */
export function sortPosts(data: Data, posts: readonly Post[], sortingType: SortingType): Post[] {
  const newestFirst = posts.toReversed();
  if (sortingType === 'NEW') return newestFirst;
  // All-time popularity has no entry in `trendingDays`, so `since` becomes -Infinity, each dated
  // post scores 1 and likes alone decide. For TRENDING_THIS_WEEK it lies 7 * 24 * 3600 * 1000 =
  // 604,800,000 ms before now.
  const since = Date.parse(data.now()) - (trendingDays[sortingType] ?? Infinity) * 24 * 3600 * 1000;
  const recencyScore = ({ createdAt }: Post) => Number(Date.parse(createdAt) >= since);
  // The sort is stable, so posts with equal recency and likes keep their newest-first order. In a
  // trending type, a recent post with 2 likes precedes an old one with 9.
  return newestFirst.sort((a, b) => recencyScore(b) - recencyScore(a) || countLikes(b) - countLikes(a));
}

interface CirclePostsQuery {
  circleId: string;
  cursor: Cursor;
  sortingType: SortingType;
}

export const circlePosts: Resolvers = {
  queries: {
    postsSortingType: ({ circleId }: { circleId: string }, { data, viewerId }) =>
      lastSortingTypes(data).get(createKey(viewerId, circleId)) ?? 'POPULARITY_ALL_TIME',

    sortedCirclePostsConnection({ circleId, cursor, sortingType }: CirclePostsQuery, context) {
      const { data, viewerId } = context;
      const { id } = getReadableCircle(context, circleId);
      // Runs after the access check, so a refused request leaves the stored choice as it was.
      lastSortingTypes(data).set(createKey(viewerId, id), sortingType);
      const posts = sortPosts(data, data.posts.ofCircle(id, cursor.id), sortingType);
      return pageOf(posts, cursor, ({ authorId }) => !data.blocks.has(viewerId, authorId));
    },

    contentStatsForCircle({ circleID }: { circleID: string }, { data }) {
      const { id, members, viewsCount } = requireFound(data.circles.get(circleID), 'circle');
      const posts = data.posts.ofCircle(id);
      const likes = posts.reduce((sum, post) => sum + countLikes(post), 0);
      return { likes, views: viewsCount, members: members.size, posts: posts.length };
    },
  },
};
