import type { Feature } from '../Feature.ts';
import { circles } from './circles.ts';
import { joining } from './joining.ts';
import { recommending } from './recommending.ts';
import { viewing } from './viewing.ts';

export const circlesFeature: Feature = {
  answers: {
    circles,
    joining,
    recommending,
    viewing,
  },
};
