/*
 * Registers the discovery and home feed resolvers.
 */
import type { Feature } from '../Feature.ts';
import { discovery } from './discovery.ts';
import { feeds } from './feeds.ts';

export const feedsFeature: Feature = {
  resolvers: {
    discovery,
    feeds,
  },
};
