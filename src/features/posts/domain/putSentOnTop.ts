import { locate } from '../../../dependency_injection/locator';
import type { ComposedPost } from './composedPost';
import type { PostList } from './PostList';
import { PostUploadQueue } from './PostUploadQueue';

/** Begins a list with what is posted while its page is open, until it is called off: whoever posts comes back to see it. */
export const putSentOnTop = (posts: PostList, belongsThere: (post: ComposedPost) => boolean = () => true) =>
  locate(PostUploadQueue).subscribe((queued) => {
    for (const { post, status } of queued)
      if (status.kind === 'success' && belongsThere(post)) posts.putOnTop(status.postId);
  });
