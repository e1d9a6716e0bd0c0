import { logTap, trackAnalyticsEvent } from '../../../core/analytics/events';
import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { trackCircleEvent } from '../../circles/domain/circleEvents';
import { CircleStore } from '../../circles/domain/CircleStore';
import { joinCircle } from '../../circles/domain/joinCircle';
import { followUser } from '../../profiles/domain/followUser';
import { deletePosts as sendDeletion, sharePost, viewPost } from '../data/postsRepository';
import type { Post } from './post';
import { fromFeed, postProperties, trackPostButton } from './postEvents';
import { PostStore } from './PostStore';

/** Counts that the post came into view. */
export const countView = (postId: Id) => viewPost(postId);

/** Counts that the post was shared. */
export async function countShare(post: Post) {
  const answer = await sharePost(post.id);
  if ('failure' in answer) return answer;
  trackAnalyticsEvent('Post Shared', postProperties(post));
  const posts = locate(PostStore);
  const atLeast = (posts.get(post.id) ?? post).counters.shares + 1;
  posts.confirm(post.id, 'shares', ({ counters, ...rest }) => ({
    ...rest,
    counters: { ...counters, shares: Math.max(counters.shares, atLeast) },
  }));
  return answer;
}

/** All or none. Lists drop a deleted post by themselves. */
export async function deletePosts(ids: readonly Id[]) {
  const answer = await sendDeletion(ids);
  if ('value' in answer) {
    for (const id of ids) locate(PostStore).confirm(id, 'deleted', (post) => ({ ...post, deleted: true }));
  }
  return answer;
}

export function followAuthor(post: Post) {
  const { author, content } = post;
  logTap('post_follow_user_button');
  trackPostButton('follow_user_from_feed', { attribution: author.id, post_type: content.type });
  return followUser(author.id, true);
}

export function joinCircleOfPost(post: Post) {
  const circle = locate(CircleStore).get(post.circleId) ?? { id: post.circleId };
  logTap('post_join_circle_button');
  trackCircleEvent('Circle Joined', circle, { ...postProperties(post), ...fromFeed });
  return joinCircle(post.circleId);
}
