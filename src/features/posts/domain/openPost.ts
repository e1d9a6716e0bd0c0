import { logTap, trackAnalyticsEvent } from '../../../core/analytics/events';
import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import type { PlaceInThread } from '../../comments/domain/comment';
import { loadPost } from './loadPost';
import type { Post } from './post';
import { fromFeed, postProperties, shortIdOf, type PostPlace } from './postEvents';

/** A post that something names: a link, a message. Links know its short id only. */
export const openPost = (idOrShortId: Id) => openPage('Post', { postId: idOrShortId });

/** The comments button of a post. */
export function openComments(post: Post, place: PostPlace) {
  logTap('post_open_chat_button');
  if (place === 'feed')
    trackAnalyticsEvent('Comments Viewed', {
      ...fromFeed,
      ...postProperties(post),
      short_id: shortIdOf(post),
    });
  return openSeenPost(post);
}

/** The page of a post that the person has before them. */
export async function openSeenPost(post: Post, comment?: PlaceInThread) {
  await openPage('Post', { postId: post.id, shortId: shortIdOf(post), comment, isSeen: true });
  // People have read, written and reacted there.
  void loadPost(post.id);
}
