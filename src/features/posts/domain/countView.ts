import type { Id } from '../../../core/paging';
import { viewPost } from '../data/postsRepository';

/** Reports one view of the post to the back end. */
export const countView = (postId: Id) => viewPost(postId);
