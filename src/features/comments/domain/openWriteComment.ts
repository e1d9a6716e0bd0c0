import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';

interface How {
  /** The comment that it answers. */
  parentId?: Id;
  startsWithPicture?: boolean;
}

/** Opens the page to write a comment on a post. Threads take it in by themselves. Answers true when it was posted. */
export const openWriteComment = (postId: Id, how: How = {}) => openPage('WriteComment', { postId, ...how });
