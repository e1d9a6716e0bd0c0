import type { Id } from '../../../core/paging';
import { keepAnswer } from '../../../core/state/keepAnswer';
import { getPost } from '../data/postsRepository';
import { keepPost } from './PostStore';

/** Reads a post, or reads it anew for all who show it. Takes the short id of a link as well; answers the full one. */
export const loadPost = (idOrShortId: Id) => keepAnswer(() => getPost(idOrShortId), keepPost);
