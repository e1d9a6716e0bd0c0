import type { Feature } from '../Feature.ts';
import { finding } from './finding.ts';
import { addSamplePods } from './sample/samplePods.ts';
import { podActions } from './podActions.ts';

export const podsFeature: Feature = {
  resolvers: {
    finding,
    podActions,
  },
  addToTown: addSamplePods,
};
