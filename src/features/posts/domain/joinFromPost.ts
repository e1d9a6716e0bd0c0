import { logTap } from '../../../core/analytics/events';
import { joinCircle } from '../../circles/domain/joinCircle';
import { followUser } from '../../profiles/domain/followUser';
import type { Post } from './post';
import { trackCircleOfPost, trackPostButton } from './postEvents';
import { hasFeedEvents, type PostPlace } from './postPlace';

export function followAuthor(post: Post, shownIn: PostPlace) {
  const { author, content } = post;
  logTap('post_follow_user_button');
  if (hasFeedEvents(shownIn))
    trackPostButton('follow_user_from_feed', { attribution: author.id, post_type: content.type });
  return followUser(author.id, true);
}

export function joinCircleOfPost(post: Post) {
  // For text and links, the tap itself is tracked too. `joinCircle` tracks successful joins for all types.
  if (post.content.type === 'TEXT' || post.content.type === 'LINK') {
    logTap('post_join_circle_button');
    trackCircleOfPost('Circle Joined', post);
  }
  return joinCircle(post.circleId);
}
