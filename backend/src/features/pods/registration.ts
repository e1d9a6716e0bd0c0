import type { Feature } from '../Feature.ts';
import { finding } from './finding.ts';
import { addSamplePods } from './sample/samplePods.ts';
import { using } from './using.ts';

export const podsFeature: Feature = {
  resolvers: {
    finding,
    using,
  },
  addToTown: addSamplePods,
};
