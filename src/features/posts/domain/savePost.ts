import { logTap, trackAnalyticsEvent } from '../../../core/analytics/events';
import { savePostStatus } from '../data/postsRepository';
import { changePost } from './changePost';
import type { Post } from './post';
import { fromFeed, postLinkProperties, postProperties } from './postEvents';

/** The bookmark: saves the post, or takes it out again. */
export function tapBookmark(post: Post) {
  logTap('post_bookmark_button');
  trackAnalyticsEvent('Post Bookmark Tapped', {
    ...fromFeed,
    ...postLinkProperties(post),
    collection: 'general',
  });
  const saved = !post.saved;
  return changePost(post.id, 'saved', {
    draw: (now) => postWithSaved(now, saved),
    send: () => savePostStatus(post.id, saved),
    onDone: () => trackAnalyticsEvent(saved ? 'Post Saved' : 'Post Unsaved', postProperties(post)),
  });
}

function postWithSaved(post: Post, saved: boolean): Post {
  if (post.saved === saved) return post;
  const saves = Math.max(0, post.counters.saves + (saved ? 1 : -1));
  return { ...post, saved, counters: { ...post.counters, saves } };
}
