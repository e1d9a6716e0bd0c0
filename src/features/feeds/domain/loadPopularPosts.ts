import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { putPost } from '../../posts/domain/PostStore';
import { getPopularPosts } from '../data/feedsRepository';

/** Loads popular posts into the store in advance, so that their pages open without a loader. */
export const loadPopularPosts = () => loadPageIntoStore(getPopularPosts, putPost);
