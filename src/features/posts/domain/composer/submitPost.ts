import { openPage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import type { ComposedPostContent } from '../composedPost';
import { publishPost } from './publishPost';

/** Sends a finished post into the circle that the composer was opened for, or lets its author choose. */
export function submitPost(circleId: Id, content: ComposedPostContent) {
  if (circleId) publishPost(circleId, content);
  else void openPage('PostTo', { content }, { root: true });
}
