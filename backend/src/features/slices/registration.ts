/*
 * Bundles the resolvers for slices with the scenario that adds a sample circle, as one feature.
 */
import type { Feature } from '../Feature.ts';
import { editingSlices } from './editingSlices.ts';
import { joiningSlices } from './joiningSlices.ts';
import { addCircleWithSlice } from './sample/addCircleWithSlice.ts';
import { slices } from './slices.ts';

export const slicesFeature: Feature = {
  resolvers: {
    editingSlices,
    joiningSlices,
    slices,
  },
  addToTown: addCircleWithSlice,
};
