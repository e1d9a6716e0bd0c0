import { openSeenPost } from '../../posts/domain/openPost';
import type { Post } from '../../posts/domain/post';
import { postProperties, trackPostButton } from '../../posts/domain/postEvents';
import type { PlaceInThread } from './comment';

/** Opens the page of a post at this comment. */
export function openComment(post: Post, { id, parentId }: PlaceInThread) {
  trackPostButton('open_comments_from_feed', postProperties(post));
  return openSeenPost(post, { id, parentId });
}
