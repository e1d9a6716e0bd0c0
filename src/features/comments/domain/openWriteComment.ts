import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import type { Post } from '../../posts/domain/post';
import { shortIdOf } from '../../posts/domain/postEvents';

interface How {
  /** The comment that it answers. */
  parentId?: Id;
  startsWithPicture?: boolean;
}

/** Opens the page to write a comment on a post. Threads take it in by themselves. Answers true when it was posted. */
export const openWriteComment = (post: Post, how: How = {}) =>
  openPage('WriteComment', { postId: post.id, shortId: shortIdOf(post), ...how });
