import { locate } from '../../../dependency_injection/locator';
import type { Id } from '../../../core/paging';
import type { PostList } from './PostList';
import { PostUploadQueue } from './PostUploadQueue';

interface Options {
  /** Only adds posts in this circle. Omit it for the user's own list, which contains all of their posts. */
  readonly circleId?: Id;
  readonly onPublished?: () => void;
}

/** Puts the user's new posts at the top of a list as they are published, until the returned function is called. */
export const prependPublishedPosts = (posts: PostList, { circleId, onPublished }: Options = {}) =>
  locate(PostUploadQueue).subscribe((queued) => {
    for (const { post, status } of queued) {
      if (status.kind !== 'success' || (circleId !== undefined && post.circleId !== circleId)) continue;
      posts.putOnTop(status.postId);
      onPublished?.();
    }
  });
