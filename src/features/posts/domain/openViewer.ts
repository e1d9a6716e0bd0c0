import { openPage } from '../../../core/navigation/navigation';
import { listOf, type Id } from '../../../core/paging';
import { success } from '../../../core/result';
import { PostList } from './PostList';
import type { PostPlace } from './postPlace';

/** Opens the list's current post in full screen. After closing, the list shows the post that was last in view. */
export const openViewer = (posts: PostList, openedFrom: PostPlace) =>
  openPage('PostViewer', { posts, openedFrom });

/** Opens a post's picture or video in full screen, above the post's own page. */
export function openPostMedia(postId: Id) {
  // No `onView`: the user is already looking at this post, so its view has been counted.
  const posts = new PostList({ fetch: async () => success(listOf([postId])) });
  const close = posts.open();
  return openViewer(posts, 'page').finally(close);
}
