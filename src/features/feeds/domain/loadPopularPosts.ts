import { keepPage } from '../../../core/state/keepAnswer';
import { keepPost } from '../../posts/domain/PostStore';
import { getPopularPosts } from '../data/feedsRepository';

/** Posts that many react to: whoever opens one of them next finds it there. */
export const loadPopularPosts = () => keepPage(getPopularPosts, keepPost);
