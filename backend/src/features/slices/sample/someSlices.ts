import type { Scenario } from '../../../sample/Scenario.ts';
import { twoMembers } from '../../../sample/twoMembers.ts';
import { addRandomCircle } from './randomCircle.ts';

export const someSlices: Scenario = (site) => {
  twoMembers(site);
  addRandomCircle(site);
};
