import type { Feature } from '../Feature.ts';
import { changing } from './changing.ts';
import { joining } from './joining.ts';
import { addCircleWithSlice } from './sample/addCircleWithSlice.ts';
import { slices } from './slices.ts';

export const slicesFeature: Feature = {
  resolvers: {
    changing,
    joining,
    slices,
  },
  addToTown: addCircleWithSlice,
};
