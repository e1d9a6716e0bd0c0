import { logTap } from '../../../core/analytics/events';
import { openCircleDetails } from '../../circles/domain/openCircleDetails';
import { openUserProfile } from '../../profiles/domain/openUserProfile';
import type { Post } from './post';
import { postProperties, trackCircleOfPost, trackPostButton, type PostPlace } from './postEvents';

/** The name or face of whoever wrote a post, or a comment that is shown with it. */
export function openPersonOfPost(post: Post, place: PostPlace, userId = post.author.id) {
  logTap('post_user_tap');
  if (place === 'feed')
    trackPostButton('go_profile_from_feed', { attribution: post.author.id, ...postProperties(post) });
  return openUserProfile(userId);
}

export function openCircleOfPost(post: Post) {
  const { circleId, content } = post;
  // The tap on a picture's circle is told by the circle's page alone.
  if (content.type === 'IMAGE' || content.type === 'VIDEO') return openCircleDetails(circleId);
  logTap('post_circle_tap');
  if (content.type === 'TEXT')
    trackPostButton('show_circle_from_feed', { attribution: circleId, ...postProperties(post) });
  else trackCircleOfPost('Circle Viewed', post);
  return openCircleDetails(circleId);
}
