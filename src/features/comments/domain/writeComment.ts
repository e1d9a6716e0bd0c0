import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';

/** Opens the page to write a comment on a post, or a reply to one. Threads take it in by themselves. */
export const writeComment = (postId: Id, how: { parentId?: Id; startsWithPicture?: boolean } = {}) =>
  void openPage('WriteComment', { postId, ...how }, { root: true });
