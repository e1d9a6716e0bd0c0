import type { Id } from '../../../core/paging';
import { viewPost } from '../data/postsRepository';

/** Counts that the post came into view. */
export const countView = (postId: Id) => viewPost(postId);
