import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import type { Post } from '../../posts/domain/post';
import { shortIdOf } from '../../posts/domain/postEvents';

interface WriteCommentOptions {
  /** The comment to reply to. */
  parentId?: Id;
  startsWithPicture?: boolean;
}

/** Opens the page for writing a comment. Returns true if it was posted. Open threads add it themselves. */
export const openWriteComment = (post: Post, options: WriteCommentOptions = {}) =>
  openPage('WriteComment', { postId: post.id, shortId: shortIdOf(post), ...options });
