import { openPage } from '../../../core/navigation/navigation';
import { listOf, type Id } from '../../../core/paging';
import { success } from '../../../core/result';
import { PostList } from './PostList';

/** Opens the post that the list stands at, as large as the screen; going back finds the list where the person left off. */
export const openViewer = (posts: PostList, mode: 'watch' | 'details') =>
  openPage('PostViewer', { posts, mode });

/** Opens one post's picture or video over its own page. */
export function openPostMedia(postId: Id) {
  // Nobody counts it as seen: the person is looking at it already.
  const posts = new PostList({ fetch: async () => success(listOf([postId])) });
  const close = posts.open();
  return openViewer(posts, 'details').finally(close);
}
