/** Reports one view of the post to the back end. */
export { viewPost } from '../data/postsRepository';
