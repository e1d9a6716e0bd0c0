import type { Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { deletePosts } from '../data/postsRepository';
import { PostStore } from './PostStore';

/** Lists drop a deleted post by themselves. */
export const deletePost = (id: Id) =>
  mapSuccess(deletePosts([id]), () =>
    locate(PostStore).confirm(id, 'deleted', (post) => ({ ...post, deleted: true })),
  );
