/*
 * Combines the resolvers for transferring and showing seeds into one feature.
 */
import type { Feature } from '../Feature.ts';
import { transferringSeeds } from './transferringSeeds.ts';
import { holdings } from './holdings.ts';

export const seedsFeature: Feature = {
  resolvers: {
    transferringSeeds,
    holdings,
  },
};
