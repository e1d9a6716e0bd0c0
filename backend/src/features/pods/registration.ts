/*
 * Joins the pod queries and mutations with the sample pods into one feature.
 */
import type { Feature } from '../Feature.ts';
import { podQueries } from './podQueries.ts';
import { addSamplePods } from './sample/samplePods.ts';
import { podActions } from './podActions.ts';

export const podsFeature: Feature = {
  resolvers: {
    podQueries,
    podActions,
  },
  addToTown: addSamplePods,
};
