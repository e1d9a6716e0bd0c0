import type { Feature } from '../Feature.ts';
import { deleting } from './deleting.ts';
import { posts } from './posts.ts';
import { publishing } from './publishing.ts';
import { reacting } from './reacting.ts';
import { watching } from './watching.ts';

export const postsFeature: Feature = {
  resolvers: {
    deleting,
    posts,
    publishing,
    reacting,
    watching,
  },
};
