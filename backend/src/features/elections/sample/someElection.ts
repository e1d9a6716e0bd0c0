/*
 * Builds a small site with an election, in the order the steps need: people first, then the
 * circles they belong to, and votes last, because `addNightSkyElection` requires both circles to
 * exist.
 */
import { addSampleCircle } from '../../../sample/circles.ts';
import { addTownPeople } from '../../../sample/people.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { twoMembers } from '../../../sample/twoMembers.ts';
import { addNightSkyElection } from './nightSkyElection.ts';

export const someElection: Scenario = (site) => {
  twoMembers(site);
  addTownPeople(site.data, ['cleo', 'kofi', 'hana', 'yuki', 'priya', 'jonas']);
  addSampleCircle(site.data, 'night sky', { cleo: 'DIRECTOR', ann: 'MEMBER' });
  addSampleCircle(site.data, 'film cameras', { ben: 'DIRECTOR', ann: 'MEMBER' });
  addNightSkyElection(site);
};
