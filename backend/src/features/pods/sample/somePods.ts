import type { Scenario } from '../../../sample/Scenario.ts';
import { twoMembers } from '../../../sample/twoMembers.ts';
import { addSamplePods } from './samplePods.ts';

/** Thirty pods, two of which run in "street food". */
export const somePods: Scenario = (site) => {
  twoMembers(site);
  addSamplePods(site);
};
