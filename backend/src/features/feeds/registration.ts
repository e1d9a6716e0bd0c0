import type { Feature } from '../Feature.ts';
import { discovering } from './discovering.ts';
import { feeds } from './feeds.ts';

export const feedsFeature: Feature = {
  resolvers: {
    discovering,
    feeds,
  },
};
