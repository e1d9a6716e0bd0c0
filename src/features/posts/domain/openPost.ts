import { logTap, trackAnalyticsEvent } from '../../../core/analytics/events';
import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import type { PlaceInThread } from '../../comments/domain/comment';
import { loadPost } from './loadPost';
import type { Post } from './post';
import { homeFeedProperties, postProperties, shortIdOf } from './postEvents';
import { hasFeedEvents, type PostPlace } from './postPlace';

/** Opens a post from a link or a message. Links contain only its short id. */
export const openPost = (idOrShortId: Id) => openPage('Post', { postId: idOrShortId });

/** Handles a tap on a post's comments button. */
export function openComments(post: Post, shownIn: PostPlace) {
  logTap('post_open_chat_button');
  if (hasFeedEvents(shownIn))
    trackAnalyticsEvent('Comments Viewed', {
      ...homeFeedProperties,
      ...postProperties(post),
      short_id: shortIdOf(post),
    });
  return openSeenPost(post);
}

/** Opens the page of a post that is already on the screen, without counting a second view. */
export async function openSeenPost(post: Post, comment?: PlaceInThread) {
  await openPage('Post', { postId: post.id, shortId: shortIdOf(post), comment, isViewCounted: true });
  // Comments and reactions may have changed on the post's page.
  void loadPost(post.id);
}
