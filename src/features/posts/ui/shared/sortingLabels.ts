import type { Strings } from '../../../../localization/textTable';
import type { PostsSortingType } from '../../domain/SortedPostList';

export const sortingLabels = (texts: Strings): Record<PostsSortingType, string> => ({
  POPULARITY_ALL_TIME: texts.topPostsAllTime,
  NEW: texts.newPosts,
  TRENDING_THIS_WEEK: texts.topPostsThisWeek,
  TRENDING_THIS_MONTH: texts.topPostsThisMonth,
});
