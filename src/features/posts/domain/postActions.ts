import { logTap } from '../../../core/analytics/events';
import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { trackCircleEvent } from '../../circles/domain/circleEvents';
import { CircleStore } from '../../circles/domain/CircleStore';
import { joinCircle } from '../../circles/domain/joinCircle';
import { followUser } from '../../profiles/domain/followUser';
import { viewPost } from '../data/postsRepository';
import type { Post } from './post';
import { fromFeed, postProperties, trackPostButton } from './postEvents';

/** Counts that the post came into view. */
export const countView = (postId: Id) => viewPost(postId);

export function followAuthor(post: Post) {
  const { author, content } = post;
  logTap('post_follow_user_button');
  trackPostButton('follow_user_from_feed', { attribution: author.id, post_type: content.type });
  return followUser(author.id, true);
}

export function joinCircleOfPost(post: Post) {
  // What is seen as a picture tells only of a join that came about.
  if (post.content.type === 'TEXT' || post.content.type === 'LINK') {
    logTap('post_join_circle_button');
    trackCircleOfPost('Circle Joined', post);
  }
  return joinCircle(post.circleId);
}

export function trackCircleOfPost(event: 'Circle Joined' | 'Circle Viewed', post: Post) {
  const circle = locate(CircleStore).get(post.circleId) ?? { id: post.circleId };
  trackCircleEvent(event, circle, { ...postProperties(post), ...fromFeed });
}
