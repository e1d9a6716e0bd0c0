/*
 * Runs `twoMembers` first, then adds the circle with its private slice.
 */
import type { Scenario } from '../../../sample/Scenario.ts';
import { twoMembers } from '../../../sample/twoMembers.ts';
import { addCircleWithSlice } from './addCircleWithSlice.ts';

export const someSlices: Scenario = (site) => {
  twoMembers(site);
  addCircleWithSlice(site);
};
