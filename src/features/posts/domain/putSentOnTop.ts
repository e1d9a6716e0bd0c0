import { locate } from '../../../dependency_injection/locator';
import type { Id } from '../../../core/paging';
import type { PostList } from './PostList';
import { PostUploadQueue } from './PostUploadQueue';

interface Options {
  /** Of a circle's list. Posts on one's own profile have none, but one's list holds them all. */
  readonly circleId?: Id;
  readonly onSent?: () => void;
}

/** Begins a list with what is posted while its page is open, until it is called off: whoever posts comes back to see it. */
export const putSentOnTop = (posts: PostList, { circleId, onSent }: Options = {}) =>
  locate(PostUploadQueue).subscribe((queued) => {
    for (const { post, status } of queued) {
      if (status.kind !== 'success' || (circleId !== undefined && post.circleId !== circleId)) continue;
      posts.putOnTop(status.postId);
      onSent?.();
    }
  });
