import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { putPost } from '../../posts/domain/PostStore';
import { getPopularPosts } from '../data/feedsRepository';

/** Loads popular posts into the store, so that they are shown at once when opened. */
export const loadPopularPosts = () => loadPageIntoStore(getPopularPosts, putPost);
