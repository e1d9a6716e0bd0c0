import { openSeenPost } from '../../posts/domain/openPost';
import type { Post } from '../../posts/domain/post';
import { postProperties, trackPostButton } from '../../posts/domain/postEvents';
import type { PlaceInThread } from './comment';

/** A comment that is shown with its post: the post's page opens there. */
export function openComment(post: Post, { id, parentId }: PlaceInThread) {
  trackPostButton('open_comments_from_feed', postProperties(post));
  return openSeenPost(post, { id, parentId });
}
