import { putPage } from '../../../core/state/putAnswer';
import { putPost } from '../../posts/domain/PostStore';
import { getPopularPosts } from '../data/feedsRepository';

/** Posts that many react to: whoever opens one of them next finds it there. */
export const loadPopularPosts = () => putPage(getPopularPosts, putPost);
