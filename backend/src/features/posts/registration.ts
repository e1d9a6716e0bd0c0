import type { Feature } from '../Feature.ts';
import { deleting } from './deleting.ts';
import { posts } from './posts.ts';
import { reacting } from './reacting.ts';
import { watching } from './watching.ts';

export const postsFeature: Feature = {
  answers: {
    deleting,
    posts,
    reacting,
    watching,
  },
};
