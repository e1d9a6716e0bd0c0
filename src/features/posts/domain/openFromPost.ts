import { logTap } from '../../../core/analytics/events';
import { openCircleDetails } from '../../circles/domain/openCircleDetails';
import { openUserProfile } from '../../profiles/domain/openUserProfile';
import type { Post } from './post';
import { postProperties, trackCircleOfPost, trackPostButton } from './postEvents';
import { hasFeedEvents, type PostPlace } from './postPlace';

/** Opens the profile of a post's author or, with `userId`, of someone whose comment is shown with the post. */
export function openPersonOfPost(post: Post, shownIn: PostPlace, userId = post.author.id) {
  logTap('post_user_tap');
  if (hasFeedEvents(shownIn))
    trackPostButton('go_profile_from_feed', { attribution: post.author.id, ...postProperties(post) });
  return openUserProfile(userId);
}

export function openCircleOfPost(post: Post) {
  const { circleId, content } = post;
  // For pictures and videos, only the circle's page tracks that it was opened.
  if (content.type === 'IMAGE' || content.type === 'VIDEO') return openCircleDetails(circleId);
  logTap('post_circle_tap');
  if (content.type === 'TEXT')
    trackPostButton('show_circle_from_feed', { attribution: circleId, ...postProperties(post) });
  else trackCircleOfPost('Circle Viewed', post);
  return openCircleDetails(circleId);
}
