import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { deletePosts } from '../data/postsRepository';
import { PostStore } from './PostStore';

/** Lists drop a deleted post by themselves. */
export const deletePost = (id: Id) =>
  locate(PostStore).wish(id, 'deleted', {
    draw: (post) => ({ ...post, deleted: true }),
    send: () => deletePosts([id]),
    waits: true,
  });
