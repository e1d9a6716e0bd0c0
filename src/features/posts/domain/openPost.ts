import { logTap, trackAnalyticsEvent } from '../../../core/analytics/events';
import { openPage } from '../../../core/navigation/navigation';
import { listOf, type Id } from '../../../core/paging';
import { success } from '../../../core/result';
import type { PlaceInThread } from '../../comments/domain/comment';
import { loadPost } from './loadPost';
import type { Post } from './post';
import { fromFeed, postProperties, shortIdOf, trackPostButton } from './postEvents';
import { PostList } from './PostList';

/** The comments button of a post. */
export function openComments(post: Post) {
  logTap('post_open_chat_button');
  trackAnalyticsEvent('Comments Viewed', {
    ...fromFeed,
    ...postProperties(post),
    short_id: shortIdOf(post),
  });
  return openPostPage(post);
}

/** A comment that is shown with its post: the page opens there. */
export function openCommentsAt(post: Post, { id, parentId }: PlaceInThread) {
  trackPostButton('open_comments_from_feed', postProperties(post));
  return openPostPage(post, { id, parentId });
}

async function openPostPage(post: Post, comment?: PlaceInThread) {
  await openPage('Post', { postId: post.id, shortId: shortIdOf(post), comment }, { root: true });
  // People have read, written and reacted there.
  void loadPost(post.id);
}

/** Opens the post that the list stands at, as large as the screen; going back finds the list where the person left off. */
export const openViewer = (posts: PostList, mode: 'watch' | 'details') =>
  openPage('PostViewer', { posts, mode }, { root: true });

/** Opens one post's picture or video over its own page. */
export function openPostMedia(postId: Id) {
  const posts = new PostList({
    fetch: async () => success(listOf([postId])),
    // The person is looking at it already.
    onSeen: () => {},
  });
  const close = posts.open();
  return openViewer(posts, 'details').finally(close);
}
