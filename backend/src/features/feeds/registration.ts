import type { Feature } from '../Feature.ts';
import { feeds } from './feeds.ts';

export const feedsFeature: Feature = {
  answers: {
    feeds,
  },
};
