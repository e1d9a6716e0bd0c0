import { logTap, trackAnalyticsEvent } from '../../../core/analytics/events';
import type { Id } from '../../../core/paging';
import { ChangeSignal } from '../../../core/state/ChangeSignal';
import { locate } from '../../../dependency_injection/locator';
import { savePostStatus } from '../data/postsRepository';
import { changePost } from './changePost';
import type { Post } from './post';
import { homeFeedProperties, postLinkProperties, postProperties } from './postEvents';
import { hasFeedEvents, type PostPlace } from './postPlace';
import { PostStore } from './PostStore';

/** Changes when the user has saved or unsaved a post, or changed a collection. */
export const savedPostChanges = new ChangeSignal();

/** Handles a tap on the bookmark: saves the post, or removes it from the saved posts. */
export function tapBookmark(post: Post, shownIn: PostPlace) {
  logTap('post_bookmark_button');
  if (hasFeedEvents(shownIn))
    trackAnalyticsEvent('Post Bookmark Tapped', {
      ...homeFeedProperties,
      ...postLinkProperties(post),
      collection: 'general',
    });
  const saved = !post.saved;
  return changePost(post.id, 'saved', {
    apply: (currentPost) => postWithSaved(currentPost, saved),
    send: () => savePostStatus(post.id, saved),
    onDone: () => {
      trackAnalyticsEvent(saved ? 'Post Saved' : 'Post Unsaved', postProperties(post));
      savedPostChanges.report();
    },
  });
}

/** Updates the store after the back end has removed the post from the user's saved posts. */
export const markPostUnsaved = (postId: Id) =>
  locate(PostStore).confirm(postId, 'saved', (post) => postWithSaved(post, false));

function postWithSaved(post: Post, saved: boolean): Post {
  if (post.saved === saved) return post;
  const saves = Math.max(0, post.counters.saves + (saved ? 1 : -1));
  return { ...post, saved, counters: { ...post.counters, saves } };
}
