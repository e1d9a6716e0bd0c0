import type { Feature } from '../Feature.ts';
import { giving } from './giving.ts';
import { holdings } from './holdings.ts';

export const seedsFeature: Feature = {
  resolvers: {
    giving,
    holdings,
  },
};
