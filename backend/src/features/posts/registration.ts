/*
 * Gathers the resolvers for reading, publishing, deleting and reacting to posts, and for counting
 * views, into one feature object.
 */
import type { Feature } from '../Feature.ts';
import { deletingPosts } from './deletingPosts.ts';
import { posts } from './posts.ts';
import { publishingPosts } from './publishingPosts.ts';
import { reactingToPosts } from './reactingToPosts.ts';
import { countingViews } from './countingViews.ts';

export const postsFeature: Feature = {
  resolvers: {
    deletingPosts,
    posts,
    publishingPosts,
    reactingToPosts,
    countingViews,
  },
};
